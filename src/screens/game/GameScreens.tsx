import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {GameText} from '#/components/game/GameText';
import {Confetti} from '#/components/pictures/Confetti';
import {useApp} from '#/components/useApp';
import {clipped} from '#/platform/drawing/clipped';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {Background} from './Background';
import {GameHeader} from './GameHeader';
import type {GameDialog, GameProps} from './gameProps';
import {dialogs, surroundings, tabs} from './parts';
import {play} from './play';
import {setView, useView} from './view';

const endCelebration = () => setView({isCelebrating: false});

/** Everything of the open game, from its background picture to its dialogs. */
export function GameScreens() {
  const {getStyle} = useApp();
  const {isShown, screen, dialogs: open, isMenuOpen, isCelebrating} = useView();
  const {farming_payload, farming_missions_payload, farming_fetching} = useAppSelector(
    ({farming}) => farming,
  );
  const hasEnded = useAppSelector(({app}) => app.farming_ended);
  const {width} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const props: GameProps = {
    screen,
    game: farming_payload,
    missions: farming_missions_payload,
    isFetching: farming_fetching,
    hasEnded,
    isMenuOpen,
    play,
  };
  const Tab = tabs[screen];
  const {ground: Ground} = surroundings;
  return (
    <View style={[getStyle(styles.whole), clipped]}>
      <Background screen={screen} />
      {open.includes('help') ? null : <Ground />}
      <ScrollView
        // The missions' list scrolls by itself.
        scrollEnabled={screen !== 'missions'}
        showsVerticalScrollIndicator={false}
        style={{marginTop: utils.getStatusBarHeight() + 16}}
        // The menu stands at its end; the onboarding has none.
        contentContainerStyle={{flexGrow: 1, paddingBottom: screen === 'onboarding' ? 0 : 80 + bottom}}
      >
        <GameHeader {...props} />
        <Tab {...props} />
      </ScrollView>
      {screen === 'onboarding' ? null : <Foot {...props} />}
      {isCelebrating ? (
        <Confetti pieces={100} from={{x: width / 2, y: 80}} delay={300} onEnd={endCelebration} />
      ) : null}
      {(Object.keys(dialogs) as GameDialog[]).map(name => {
        const Dialog = dialogs[name];
        // They leave at once with the game.
        return isShown && open.includes(name) ? <Dialog key={name} {...props} /> : null;
      })}
    </View>
  );
}

/** The menu, or the news that the game is over. Touches beside it reach the tab. */
function Foot(props: GameProps) {
  const {getStyle, lang} = useApp();
  const {menu: Menu} = surroundings;
  return (
    <View style={getStyle(styles.foot)}>
      {props.hasEnded ? (
        <GameText style={getStyle(styles.ended)}>{lang('farming.ended')}</GameText>
      ) : (
        <Menu {...props} />
      )}
    </View>
  );
}

const styles = styleTable({
  // As dark as the pictures, on which all texts are white: they may still be loading.
  whole: {flex: 1, backgroundColor: 'darkBg'},
  foot: {position: 'absolute', bottom: 0, width: '100%', minHeight: 150, pointerEvents: 'box-none'},
  ended: {marginHorizontal: 16, marginBottom: '60%', fontSize: 24, lineHeight: 32, maxFontSize: 24},
});
