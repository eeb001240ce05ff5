/*
 * Puts the poll's title above its picture and description, or shows the title alone when isShort
 * is set.
 */
import {View} from 'react-native';
import {NewsHeaderPicture} from '#/components/news/article/NewsHeaderPicture';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {RouteParams} from '#/types/navigation';

type Props = {
  poll: RouteParams['PollScreen']['item'];
  /**
   * Passed separately from the poll. Nothing is drawn for an empty or absent one, and isShort
   * hides it together with the picture.
   */
  description?: string;
  /** Only the title. */
  isShort?: boolean;
};

/** What the poll is about. */
export function PollHead({poll, description, isShort = false}: Props) {
  const {getStyle} = useApp();
  return (
    <>
      <QVText role="heading" style={[getStyle(styles.title), writtenLike(poll.title)]}>
        {poll.title}
      </QVText>
      {isShort ? null : (
        <View>
          <NewsHeaderPicture pictureOnly newsData={poll} />
          {description ? (
            <QVText style={[getStyle(styles.text), writtenLike(description)]}>{description}</QVText>
          ) : null}
        </View>
      )}
    </>
  );
}

/**
 * For the title, marginTop outranks the general margin, which leaves 8 above and 16 on the other
 * sides. The text sets its side margins itself, so the picture above it isn't indented by this
 * component.
 */
const styles = styleTable({
  title: {
    margin: 16,
    marginTop: 8,
    fontSize: 24,
    lineHeight: 30,
    fontFamily: font(600),
    color: 'dark_white',
  },
  text: {
    marginTop: 16,
    marginHorizontal: 16,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(400),
    color: 'dark_white',
  },
});
