import type {StyleProp, TextStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {navigationRef} from '#/platform/exchange/navigation';
import type {TextTag} from '#/types/selvar';
import {utils} from '#/utils';
import {openPosts} from '../openPosts';
import {readTags} from './readTags';

type Props = {text: string; tags?: TextTag[]; style?: StyleProp<TextStyle>};

/** Opens whom or what a tag names; a hashtag that was only typed names nothing. */
function openTag({id, type, value}: TextTag) {
  if (id === null) return;
  if (type === 'user_mention') navigationRef.navigate('UserInfoScreen', {id});
  else openPosts(`${type}s`, {id, name: value.slice(1)});
}

/** Keeps the sign of a Latin name before it, also in an Arabic text. */
const LEFT_TO_RIGHT = '\u200E';

/** A text of a post, whose tags lead on. */
export function TaggedText({text, tags, style}: Props) {
  const {getColor} = useApp();
  const tagged = {color: getColor('qvBlue'), textDecorationLine: 'underline'} as const;
  const runs = readTags(text, tags);
  // Names of people may be in another script than the text.
  const isArabic = utils.isArabicText(runs.map(run => (run.tag ? '' : run.text)).join(' '));
  return (
    <QVText plain selectable style={[style, leadingEdge(), {writingDirection: isArabic ? 'rtl' : 'ltr'}]}>
      {runs.map(({text: piece, tag}, at) =>
        tag ? (
          <QVText
            plain
            key={at}
            role={tag.id === null ? undefined : 'link'}
            onPress={tag.id === null ? undefined : () => openTag(tag)}
            style={tagged}
          >
            {isArabic ? LEFT_TO_RIGHT + piece : piece}
          </QVText>
        ) : (
          piece
        ),
      )}
    </QVText>
  );
}
