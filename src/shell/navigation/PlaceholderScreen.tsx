import {useRoute} from '@react-navigation/native';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';

/** Stands where a screen has not been built yet, and names it. */
export function PlaceholderScreen() {
  const {getColor} = useApp();
  const {name} = useRoute();
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('defaultBackground')}}>
      <NoResults text={name} />
    </ScreenWrapper>
  );
}
