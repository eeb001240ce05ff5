import {useIsFocused} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {FaultGuard} from '#/components/FaultGuard';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useApp} from '#/components/useApp';
import {FocusArea} from '#/platform/drawing/focusArea';
import {screens} from './routes';

type Props = {
  children: ReactNode;
  route: {name: string};
  navigation: {goBack: () => void};
};

/** Around every screen: a fault takes that screen alone from the user, and no key reaches it while it is covered. */
export const guarded = ({children, route, navigation}: Props) => (
  <Coverable>
    <FaultGuard
      instead={retry => (
        <FailedScreen onReload={retry} onBack={route.name in screens ? navigation.goBack : undefined} />
      )}
    >
      {children}
    </FaultGuard>
  </Coverable>
);

/** Apart from the guard, so that the screen isn't drawn anew when it is covered. */
function Coverable({children}: {children: ReactNode}) {
  return (
    <FocusArea isActive={useIsFocused()} style={{flex: 1}}>
      {children}
    </FocusArea>
  );
}

/** It can be drawn anew. A screen that lies over the tabs can also be left; they have their bar. */
function FailedScreen({onReload, onBack}: {onReload: () => void; onBack?: () => void}) {
  const {getColor} = useApp();
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      {onBack ? <Header onBack={onBack} /> : null}
      <NoInternet errorType="fault" onReload={onReload} />
    </ScreenWrapper>
  );
}
