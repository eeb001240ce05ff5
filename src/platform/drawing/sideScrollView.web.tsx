// The browser settles by itself who takes the finger; a gesture around the row would keep it from scrolling.
export {ScrollView as SideScrollView} from 'react-native';
