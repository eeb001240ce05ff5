/*
 * Draws the top row of a game screen: its title, a button for the help page and a cross that hides
 * the game. The title depends on the screen, on whether there are friends and, for the main
 * screen's greeting, on the nickname in the store. The onboarding has neither title nor help
 * button, just the cross.
 */
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import type {TextKey} from '#/translations';
import type {GameProps, GameScreen} from './gameProps';

/**
 * Null leaves the title empty. As a Record it must name each screen, so a new one does not compile
 * until it has an entry here.
 */
const titles: Record<GameScreen, TextKey | null> = {
  onboarding: null,
  main: 'farming.greeting',
  missions: 'farming.missions',
  friends: 'farming.friends.title',
  boost: 'farming.boost',
  boost_penalty: 'farming.boost',
};

/** The title of a screen of the game, with the ways to the help page and out of the game. */
export function GameHeader({screen, game, play}: GameProps) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const nickname = useAppSelector(({user}) => user.auth_payload?.nickname);
  const isGreeting = screen === 'main';
  // A missing list counts like an empty one, so the title for no friends also stands while the
  // info is absent.
  const hasFriends = Boolean(game.info?.referrals?.length);
  const key = screen === 'friends' && hasFriends ? 'farming.friends' : titles[screen];
  // If the title is "Hello," and the nickname Ann, the greeting is "Hello," with "Ann!" on the
  // next line; without a nickname it is "Hello!".
  const title = key ? lang(key) : '';
  // Who has no name yet is greeted without the comma before it.
  const greeting = nickname ? `${title}\n${nickname}!` : `${title.replace(/[,،]$/, '')}!`;
  return (
    <View style={getStyle(styles.row)}>
      <GameText
        fits
        role="heading"
        style={[getStyle(styles.title), isGreeting && getStyle(styles.greeting)]}
        numberOfLines={3}
      >
        {isGreeting ? greeting : title}
      </GameText>
      {screen === 'onboarding' ? null : (
        <DebouncedTouchable
          aria-label={lang('farming.faqHeader')}
          onPress={() => play.open('help')}
          style={getStyle(styles.button)}
        >
          <Icon name="info_farming" size={32} color={getColor('white')} />
        </DebouncedTouchable>
      )}
      <DebouncedTouchable aria-label={say('close')} onPress={play.hide} style={getStyle(styles.button)}>
        <Icon name="close" size={18} color={getColor('white')} />
      </DebouncedTouchable>
    </View>
  );
}

/**
 * The title's flex keeps the buttons at the end of the row even when it is empty. They are 48 wide
 * around icons of 32 and 18, for a larger touch area.
 */
const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'flex-start', paddingEnd: 4, zIndex: 1},
  title: {
    flex: 1,
    marginHorizontal: 16,
    // Arabic letters reach below the line.
    paddingBottom: 8,
    marginBottom: 24,
    fontSize: 32,
    lineHeight: 36,
    maxFontSize: 32,
  },
  greeting: {marginBottom: '10%'},
  button: {width: 48, height: 48, marginTop: -10, alignItems: 'center', justifyContent: 'center'},
});
