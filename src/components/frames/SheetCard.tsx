import type {ReactNode} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {useApp} from '../useApp';
import {ModalPull} from './ModalPull';

/** The ground of a sheet that offers a list: a handle, a title, and never much more than half of the screen. */
export function SheetCard({title, children}: {title?: string; children: ReactNode}) {
  const {getStyle} = useApp();
  const {height} = useWindowDimensions();
  const limits = {maxHeight: height * 0.7, paddingBottom: 16 + utils.getBottomInset() / 1.5};
  return (
    <View style={[getStyle(styles.card), AppConstants.shadow, limits]}>
      <ModalPull text={title} />
      {children}
    </View>
  );
}

const styles = styleTable({
  card: {borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'defaultBackground'},
});
