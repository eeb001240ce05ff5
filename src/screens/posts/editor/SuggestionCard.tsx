/*
 * Shows the tags that fit what is being typed, in a small card placed by the block with the
 * cursor. The begun text gives the rows, the measured positions of the block and of the
 * surrounding area give the place, and both are needed before anything is drawn. A tap on a row
 * hands its tag to the editor of the block and closes the card. Scrolling near the end asks for
 * more rows.
 */
import {useEffect, useRef, useState} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {QVText} from '#/components/text/QVText';
import {CloseButton} from '#/components/touch/CloseButton';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {leadingEdge} from '#/platform/drawing/leadingEdge';
import {keepsFocus} from '#/platform/drawing/textField';
import {useNearEnd} from '#/platform/drawing/useNearEnd';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Typing} from './blocks/blockEditor';
import type {Suggestion} from './suggestedTags';
import {topOfCard, type Place} from './suggestionPlace';
import {useSuggestions} from './useSuggestions';

type Props = {typing: Typing; begun: string; onClose: () => void};

/**
 * The card grows up to this many rows; further ones are reached by scrolling.
 */
const MOST_ROWS = 4;

/** Stands beside the block in which somebody types. */
export function SuggestionCard({typing, begun, onClose}: Props) {
  const {getStyle} = useApp();
  const {width} = useWindowDimensions();
  const {rows, rowHeight, loadMore} = useSuggestions(begun);
  const isNearEnd = useNearEnd();
  // An empty layer over the whole parent. It is mounted even without rows, because the card's
  // position is computed relative to it.
  const area = useRef<View>(null);
  // Null until the first measurement has come back, so that the card doesn't flash up at a wrong
  // place.
  const [place, setPlace] = useState<Place | null>(null);
  // Since the last key the page may have scrolled, as it does under a new block or line.
  useEffect(() => {
    // Both views are measured on the page, and the difference gives the block's place within the
    // area. A block at 300 that is 50 high, in an area that starts at 100, gets top 200 and bottom
    // 250. The measurements arrive later through callbacks, when the area may be unmounted
    // already, hence the optional call.
    typing.block.measure((_x, _y, _width, height, _pageX, pageY) =>
      area.current?.measure((_left, _top, _areaWidth, areaHeight, _areaX, areaY) =>
        setPlace({top: pageY - areaY, bottom: pageY - areaY + height, room: areaHeight}),
      ),
    );
  }, [typing, rows]);

  // With rows 40 high, two rows make 80 and ten make 160. The height is computed rather than
  // measured, since the card's top depends on it before it is drawn.
  const height = rowHeight * Math.min(rows.length, MOST_ROWS);
  const pick = ({tag}: Suggestion) => {
    // The begun text goes along with the tag, so the editor is told which typed piece the choice
    // belongs to.
    typing.insert(tag, begun);
    onClose();
  };
  return (
    <View ref={area} style={getStyle(styles.area)}>
      {rows.length && place ? (
        <ShadowContainer
          {...keepsFocus}
          style={[getStyle(styles.card), {width: width - 32, height, top: topOfCard(place, height)}]}
        >
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            onScroll={({nativeEvent}) => {
              // Scroll events come in quick succession, so this can run several times before new
              // rows arrive.
              if (isNearEnd(nativeEvent, rows.length)) loadMore();
            }}
          >
            {rows.map(row => (
              <DebouncedTouchable
                key={row.tag.id}
                onPress={() => pick(row)}
                style={[getStyle(styles.row), {height: rowHeight}]}
              >
                {row.image ? (
                  <UserAvatar
                    userPic={row.image}
                    userId={row.tag.type === 'user_mention' ? row.tag.id! : undefined}
                    size={32}
                  />
                ) : null}
                <QVText plain numberOfLines={2} style={[getStyle(styles.name), leadingEdge()]}>
                  {row.tag.value}
                </QVText>
              </DebouncedTouchable>
            ))}
          </ScrollView>
          <CloseButton onPress={onClose} size={8} color="white_dark" style={getStyle(styles.close)} />
        </ShadowContainer>
      ) : null}
    </View>
  );
}

/**
 * With "box-none" the area itself takes no touches and the blocks under it can still be tapped,
 * while the card does take them. The card is centred and 32 narrower than the window, which leaves
 * 16 on either side.
 */
const styles = styleTable({
  area: {position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, pointerEvents: 'box-none'},
  card: {position: 'absolute', alignSelf: 'center', borderRadius: 8, backgroundColor: 'default_bg_dark'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8},
  name: {flexShrink: 1, fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'qvBlue'},
  close: {
    position: 'absolute',
    top: -4,
    end: -4,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: 'dark_white',
  },
});
