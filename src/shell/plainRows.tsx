import {registerRootComponent} from 'expo';
import {Text, View} from 'react-native';
import {FlashList} from '#/platform/drawing/flashList';

// The measure for scrolling: a list as long as the market's, of rows that are nothing but a text. "?plain-rows" opens it.

const rows = Array.from({length: 300}, (_, index) => `Row ${index + 1}`);

const PlainRows = () => (
  <View style={{flex: 1}}>
    <FlashList data={rows} renderItem={({item}) => <Text style={{height: 88}}>{item}</Text>} />
  </View>
);

registerRootComponent(PlainRows);
