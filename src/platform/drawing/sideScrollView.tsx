/** A row that scrolls sideways on a page that turns by swipe: the one under the finger comes first. */
export {ScrollView as SideScrollView} from 'react-native-gesture-handler';
