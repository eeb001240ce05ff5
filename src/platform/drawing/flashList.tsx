export {FlashList} from '@shopify/flash-list';
/** The frame of a list's row. A list that brings its own cells builds them from it. */
export {View as RowFrame} from 'react-native';
