/*
 * Shows the title, the description and the link of an explained word in a modal. It keeps no
 * state: a touch on the backdrop calls `hideModal`, and a press on the link calls `onFollow`,
 * which has to close the modal itself, as `follow` in `ArticleText` does.
 */
import {ScrollView, View} from 'react-native';
import {QVModal} from '#/components/frames/QVModal';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {InfoLink} from '#/types/news';

type Props = {entry: InfoLink; onFollow: () => void; hideModal: () => void};

/** Explains a word of an article. */
export function InfoLinkModal({entry: {title, description, link}, onFollow, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  // The base for the texts above the link. Styles that come later in the list win, so the title
  // turns its 14 into 16 and keeps the leading edge.
  const text = [getStyle(styles.text), leadingEdge()];
  return (
    <QVModal hideModal={hideModal} onBackdropPress={hideModal} style={{width: '100%'}}>
      <ScrollView style={getStyle(styles.content)}>
        <QVText plain role="heading" style={[text, getStyle(styles.title)]}>
          {title}
        </QVText>
        <QVText plain style={text}>
          {description}
        </QVText>
        <QVText style={[text, getStyle(styles.more)]}>{lang('announcement.advLinkTitle')}</QVText>
        <View style={getStyle(styles.row)}>
          <DebouncedTouchable role="link" hitSlop={12} onPress={onFollow} style={{flexShrink: 1}}>
            <QVText plain numberOfLines={1} style={getStyle(styles.link)}>
              {link}
            </QVText>
          </DebouncedTouchable>
        </View>
      </ScrollView>
    </QVModal>
  );
}

/**
 * The content takes the height of its text up to 400 and scrolls beyond that. The link is held to
 * one line and may shrink within its row, so a long address is cut off and does not widen the
 * modal.
 */
const styles = styleTable({
  content: {alignSelf: 'stretch', flexGrow: 0, maxHeight: 400, marginBottom: 16},
  text: {fontSize: 14, lineHeight: 21, fontFamily: font(400), color: 'dark_light'},
  title: {fontSize: 16, lineHeight: 24, fontFamily: font(700), color: 'dark_white', marginBottom: 8},
  more: {marginTop: 16, marginBottom: 4},
  row: {flexDirection: 'row'},
  link: {fontSize: 14, lineHeight: 21, fontFamily: font(500), color: 'link'},
});
