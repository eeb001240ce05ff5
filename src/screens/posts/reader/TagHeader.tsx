/*
 * Heads a list of tagged posts with the sign and name, the number of posts and, for a hashtag, the
 * button to follow it. The sign comes from postKinds, so the header and the requests go by the
 * same type.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {postKinds} from './postKinds';
import {SelvarSubToHashtagButton} from './SelvarSubToHashtagButton';

type Props = {
  type: keyof typeof postKinds;
  item: {id: number; name: string};
  /** How many posts there are. */
  count?: number;
};

/** What the posts below have in common. */
export function TagHeader({type, item: {id, name}, count}: Props) {
  // A count that is undefined or 0 leaves out its whole line, so no zero is shown while the number
  // is unknown.
  const {getStyle, lang} = useApp();
  // Decides two things: only a hashtag's name is capitalized, while a coin's stands as given, and
  // only a hashtag gets a button.
  const isHashtag = type === 'hashtags';
  return (
    <View style={getStyle(styles.row)}>
      <View style={{flexShrink: 1}}>
        <QVText plain role="heading" numberOfLines={2} style={getStyle(styles.title)}>
          {postKinds[type].sign + (isHashtag ? utils.capitalize(name) : name)}
        </QVText>
        {count ? (
          <QVText plain style={getStyle(styles.count)}>
            <QVText style={{opacity: 0.5}}>{utils.abbreviateNumber({num: count})}</QVText>
            {` ${lang('selvar.postCount')}`}
          </QVText>
        ) : null}
      </View>
      {isHashtag ? <SelvarSubToHashtagButton id={id} /> : null}
    </View>
  );
}

/**
 * The texts may shrink within the row, so a long name breaks into its two lines instead of pushing
 * the button out.
 */
const styles = styleTable({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    paddingBottom: 20,
  },
  title: {fontSize: 24, lineHeight: 32, fontFamily: font(600), color: 'dark_white'},
  count: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'dark_white'},
});
