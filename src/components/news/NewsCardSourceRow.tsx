import {View, type StyleProp, type TextStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {NewsItem} from '#/types/news';
import {useAge} from './useAge';

type Props = {
  item: Partial<Pick<NewsItem, 'source' | 'relatedCount'>> & Pick<NewsItem, 'publication'>;
  /** On a card's own ground; otherwise over a picture. */
  type?: 'list' | 'slider';
  /** Laid over the style of each text. */
  addedTextStyle?: StyleProp<TextStyle>;
};

/** Where an article comes from, how many more report the same, and how old it is: the age gives way to the rest. */
export function NewsCardSourceRow({item: {source, relatedCount, publication}, type, addedTextStyle}: Props) {
  const {getStyle, lang} = useApp();
  const age = useAge(publication);
  const text = [getStyle(styles.text), type === 'list' && getStyle(styles.listText), addedTextStyle];
  return (
    <View style={getStyle(styles.row)}>
      {source ? (
        <>
          <QVText plain numberOfLines={1} style={text}>
            {source}
          </QVText>
          {relatedCount ? (
            <QVText numberOfLines={1} style={[text, {marginStart: 3}]}>
              {`+${relatedCount} ${lang('news.similar.more').trim()}`}
            </QVText>
          ) : null}
          <QVText style={[text, {marginHorizontal: 3}]}>•</QVText>
        </>
      ) : null}
      <QVText numberOfLines={1} style={[text, {flexShrink: 1}]}>
        {age}
      </QVText>
    </View>
  );
}

const styles = styleTable({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    marginEnd: 8,
    // A tap goes to the card behind it.
    pointerEvents: 'none',
  },
  text: {
    fontSize: 10,
    lineHeight: 16,
    maxFontSize: 13,
    fontFamily: font(400),
    color: 'textWhite',
    maxWidth: '70%',
    flexShrink: 0,
  },
  listText: {color: 'qvDarker_white', maxWidth: '100%'},
});
