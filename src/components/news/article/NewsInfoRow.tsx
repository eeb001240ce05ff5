import type {ReactNode} from 'react';
import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {useAge} from '../useAge';
import {NewsHeaderLarge} from './NewsHeaderLarge';
import {NewsSourceRow} from './NewsSourceRow';

type Props = {
  newsData: Partial<NewsItem>;
  /** The row with the author of a post: it stands above the title, in place of the source and the age. */
  author?: ReactNode;
  detailed?: boolean;
  /** The source stands below the title, without the age. */
  swap?: boolean;
  onSimilar?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleWrapperStyle?: StyleProp<ViewStyle>;
};

/** What an article or a post is called, and where it comes from. */
export function NewsInfoRow({
  newsData,
  author,
  detailed,
  swap = false,
  onSimilar,
  style,
  titleStyle,
  titleWrapperStyle,
}: Props) {
  const {getStyle} = useApp();
  const isBelow = swap && !author;
  return (
    <View style={style}>
      {isBelow ? null : (
        <View style={[getStyle(styles.top), titleWrapperStyle]}>
          {author ?? (
            <>
              <NewsSourceRow newsData={newsData} onSimilar={onSimilar} />
              <Age publication={newsData.publication ?? 0} />
            </>
          )}
        </View>
      )}
      <NewsHeaderLarge detailed={detailed} newsData={newsData} titleStyle={titleStyle} />
      {isBelow ? <NewsSourceRow newsData={newsData} onSimilar={onSimilar} style={{marginTop: 8}} /> : null}
    </View>
  );
}

function Age({publication}: {publication: number}) {
  const {getStyle} = useApp();
  return (
    <QVText numberOfLines={1} style={getStyle(styles.age)}>
      {useAge(publication)}
    </QVText>
  );
}

const styles = styleTable({
  top: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8},
  age: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvDarker_white', flexShrink: 0},
});
