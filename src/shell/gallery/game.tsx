/*
 * Puts the game's components on one dark ground, several of them in more than one state, and
 * counts presses in the section's title. The buttons with looks and the registration page share
 * one handler, so the title shows that a press came through. The registration page lies in a
 * full-screen frame with a flag of its own: registering raises the count and leaves the frame
 * open, while closing clears the flag.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Floater} from '#/components/game/Floater';
import {GameButton} from '#/components/game/GameButton';
import {GameCard} from '#/components/game/GameCard';
import {GameFrame} from '#/components/game/GameFrame';
import {GameRegistration} from '#/components/game/GameRegistration';
import {GameText} from '#/components/game/GameText';
import {TurningPicture} from '#/components/game/TurningPicture';
import {Wave} from '#/components/game/Wave';
import {FullScreen} from '#/components/frames/FullScreen';
import {Button} from '#/components/touch/Button';
import {styleTable} from '#/theme/styleTable';
import {useApp} from '#/components/useApp';
import {Section} from './Section';

export function Game() {
  const {getStyle} = useApp();
  const [pressed, setPressed] = useState(0);
  const [isInvited, setInvited] = useState(false);
  const press = () => setPressed(pressed + 1);
  // Each look is spread over its button as props and also gives the key and the label: {red: true,
  // gray: true} reads "red and gray". The look without keys joins to nothing, so || puts in the
  // overlong label. Of the pictures' degrees, 0 and 360 are the two ends of the circle and 100 and
  // 300 lie between.
  return (
    <Section title={`The game's kit, pressed ${pressed}`}>
      <View style={getStyle(styles.ground)}>
        {[{}, {red: true}, {gray: true}, {red: true, gray: true}, {isFetching: true}].map(look => (
          <GameButton
            key={JSON.stringify(look)}
            label={Object.keys(look).join(' and ') || 'A label that is too long for the room that it has'}
            onPress={press}
            style={getStyle(styles.button)}
            {...look}
          />
        ))}
        <GameCard style={getStyle(styles.card)}>
          <Floater>
            <GameText fits style={getStyle(styles.text)}>
              A card with a floating text
            </GameText>
          </Floater>
        </GameCard>
        <GameFrame>
          <Wave color="#63111e" />
        </GameFrame>
        <GameFrame thinBorder />
        <View style={getStyle(styles.row)}>
          {[0, 100, 300, 360].map(degrees => (
            <TurningPicture
              key={degrees}
              picture="farming"
              size={64}
              duration={15000}
              grayDegrees={degrees}
            />
          ))}
        </View>
        <Button text="The page for guests" onPress={() => setInvited(true)} />
      </View>
      <FullScreen isVisible={isInvited} onClose={() => setInvited(false)}>
        <GameRegistration onRegister={press} onClose={() => setInvited(false)} />
      </FullScreen>
    </Section>
  );
}

const styles = styleTable({
  ground: {width: '100%', padding: 16, gap: 16, backgroundColor: 'qvDark'},
  button: {height: 56},
  card: {padding: 16},
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  text: {fontSize: 24, lineHeight: 32},
});
