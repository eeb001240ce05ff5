/*
 * Draws a translated heading and text in a card.
 */
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';

type Props = {
  /**
   * Both are keys, looked up while drawing; callers don't translate them first.
   */
  title: TextKey;
  text: TextKey;
  /** Called before a link of the text is opened. */
  onLink?: () => void;
};

/** A card that explains something. */
export function TextCard({title, text, onLink}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <GameCard enters="soon" style={getStyle(styles.card)}>
      <GameText role="heading" style={getStyle(styles.title)}>
        {lang(title)}
      </GameText>
      <GameText flat linkCallback={onLink} linkColor="white" style={getStyle(styles.text)}>
        {lang(text)}
      </GameText>
    </GameCard>
  );
}

/**
 * The text turns off the transformation of its letters, which the title leaves as GameText sets
 * it. With equal sizes, the two differ by font and line height.
 */
const styles = styleTable({
  card: {padding: 16, gap: 4},
  title: {fontSize: 16, lineHeight: 24, maxFontSize: 16},
  text: {fontFamily: font(500, true), fontSize: 16, lineHeight: 20, maxFontSize: 16, textTransform: 'none'},
});
