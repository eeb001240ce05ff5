/*
 * Draws the game's menu as layers over one area and sends every tap out through `play`; whether it
 * is unfolded comes in as a prop. From back to front lie the gift, the shade, the backdrop, the
 * page buttons and the toggle, and this order matters. The shade covers the gift, the backdrop
 * takes taps beside the buttons and folds the menu, and the folded buttons are hidden behind the
 * toggle.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {Pressable, useWindowDimensions, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {FocusArea} from '#/platform/drawing/focusArea';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {utils} from '#/utils';
import type {GamePage, GameProps, GameScreen} from '../gameProps';
import {Gift} from './Gift';
import {RoundButton} from './RoundButton';

/**
 * Taken from the button's own props, so the names are listed in one place.
 */
type Picture = Parameters<typeof RoundButton>[0]['picture'];

/**
 * Must equal the size of a large `RoundButton`, as the flight is reckoned from its half.
 */
const LARGE = 88;
/** How high the folded buttons stand, behind the one that unfolds them. */
const HOME = 10;

/** Each page with its place: the distance from the near side in parts of the width, and the height. */
const pages: {page: GamePage; picture: Picture; label: TextKey; start?: number; end?: number; up: number}[] =
  [
    {page: 'main', picture: 'farming', label: 'farming.title', start: 0.1, up: 20},
    {page: 'missions', picture: 'farmingMissions', label: 'farming.missions', start: 0.25, up: 120},
    {page: 'boost', picture: 'farmingBoost', label: 'farming.boost', end: 0.25, up: 120},
    {page: 'friends', picture: 'farmingFriends', label: 'farming.friends', end: 0.1, up: 20},
  ];

/**
 * The penalty screen has no button of its own, so the boost button is marked as current there.
 */
const pageOf = (screen: GameScreen) => (screen === 'boost_penalty' ? 'boost' : screen);

/** Four buttons that fly out of one and lead to the pages of the game, and the gift that may wait beside it. */
export function GameMenu({screen, game, isMenuOpen: isUnfolded, play}: GameProps) {
  const {getStyle, lang} = useApp();
  const {width, height} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const forward = utils.isRTL() ? -1 : 1;
  return (
    <View
      style={[
        getStyle(styles.area),
        // Android gives touches only to what lies within the area.
        isUnfolded && {height},
        {marginBottom: bottom + 12},
      ]}
    >
      {game.info?.retrodrop?.value ? (
        <Gift isStill={isUnfolded} onPress={() => play.open('bonus')} style={getStyle(styles.gift)} />
      ) : null}
      <Animated.View style={[getStyle(styles.shade), fading, {opacity: isUnfolded ? 1 : 0}]}>
        <LinearGradient colors={shades} locations={[0.1, 0.6]} style={{flex: 1}} />
      </Animated.View>
      {isUnfolded ? (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => play.setMenu(false)}
          style={getStyle(styles.backdrop)}
        />
      ) : null}
      <FocusArea isActive={isUnfolded} style={getStyle(styles.pages)}>
        {pages.map(({page, picture, label, start, end = 0, up}) => {
          // A button rests in the middle, so this is how far it must move sideways. At a width of
          // 400, `start` 0.1 gives 40 + 44 - 200 = -116, which leaves 40 free at the near side;
          // `end` 0.1 gives 200 - 44 - 40 = 116. `forward` turns the sign for right-to-left, since
          // `translateX` doesn't follow the text direction.
          const away =
            start === undefined ? width / 2 - LARGE / 2 - end * width : start * width + LARGE / 2 - width / 2;
          // Up is negative: for `up` 120 the shift is 10 - 120 = -110, from a button that already
          // stands 10 high. Folded, it shrinks to 44 around its centre at 54, and so fits behind
          // the toggle, 64 wide with its centre at 52.
          const flight = isUnfolded
            ? [{translateX: away * forward}, {translateY: HOME - up}, {scale: 1}]
            : [{translateX: 0}, {translateY: 0}, {scale: 0.5}];
          return (
            <Animated.View key={page} style={[getStyle(styles.page), flying, {transform: flight}]}>
              <RoundButton
                isLarge
                isActive={page === pageOf(screen)}
                picture={picture}
                label={lang(label)}
                onPress={() => play.goTo(page)}
              />
            </Animated.View>
          );
        })}
      </FocusArea>
      <View style={getStyle(styles.toggle)}>
        <RoundButton
          isExpanded={isUnfolded}
          picture={isUnfolded ? 'farmingClose' : 'farmingMenu'}
          label={lang('farming.menu')}
          onPress={() => play.setMenu(!isUnfolded)}
        />
      </View>
      <GameText aria-hidden style={getStyle(styles.caption)}>
        {lang('farming.menu')}
      </GameText>
    </View>
  );
}

const shades = [hex2rgba('#000', 0), hex2rgba('#000', 50)] as const;

/**
 * Reanimated runs the transition whenever `transform` changes, so nothing has to start the flight
 * by hand.
 */
const flying = {transitionProperty: 'transform', transitionDuration: 250} as object;
/**
 * As long as the flight, so that shade and buttons arrive together.
 */
const fading = {transitionProperty: 'opacity', transitionDuration: 250} as object;

/**
 * Follows the area's height, so the backdrop spans the window's height while the menu is unfolded.
 */
const whole = {position: 'absolute', top: 0, bottom: 0, width: '100%'} as const;

/**
 * The parts are placed from the bottom edge, so they keep their distance from it when the area
 * grows from 138 to the window's height.
 */
const styles = styleTable({
  area: {width: '100%', height: 138, alignItems: 'center', pointerEvents: 'box-none'},
  gift: {position: 'absolute', end: 20, bottom: 15},
  shade: {position: 'absolute', bottom: -100, width: '100%', height: 500, pointerEvents: 'none'},
  backdrop: {...whole, cursor: 'auto'},
  pages: {...whole, alignItems: 'center', pointerEvents: 'box-none'},
  page: {position: 'absolute', bottom: HOME},
  toggle: {position: 'absolute', bottom: 20},
  caption: {
    position: 'absolute',
    bottom: 0,
    fontSize: 12,
    lineHeight: 16,
    maxFontSize: 12,
    pointerEvents: 'none',
  },
});
