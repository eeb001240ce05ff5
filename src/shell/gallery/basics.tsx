/*
 * Shows buttons, a card with text, the placeholder for a missing picture and the loader, in two
 * sections without any state.
 */
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {Loader} from '#/components/loaders/Loader';
import {NoImage} from '#/components/loaders/NoImage';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Section} from './Section';

/**
 * The bold tags lie inside a string, so they reach QVText as plain characters and it has to make
 * sense of them; as JSX they would be elements. The buttons get no onPress, as only their looks
 * matter here.
 */
export function Basics() {
  const {getStyle} = useApp();
  return (
    <>
      <Section title="Buttons">
        <Button text="Button" />
        <Button text="Disabled" disabled />
        <Button text="Plain" noBackground />
      </Section>
      <Section title="Card, text and loaders">
        <ShadowContainer style={getStyle(styles.card)}>
          <QVText style={getStyle(styles.text)}>{'A card with <b>bold</b> text'}</QVText>
        </ShadowContainer>
        <View style={{width: 72, height: 72}}>
          <NoImage />
        </View>
        <Loader />
      </Section>
    </>
  );
}

/**
 * Colour names, looked up by getStyle when the card is drawn.
 */
const styles = styleTable({
  card: {padding: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
});
