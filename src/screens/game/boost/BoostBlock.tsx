/*
 * Puts a translated title above the given children in a game card and spreads them over its
 * height. A veiled block changes the colour of its title and gets a gray layer over the card. That
 * layer and the caller's own outer element go to the card together, the veil first, so that the
 * caller's element is drawn over it.
 */
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {useApp} from '#/components/useApp';
import {styleTable, type StyleRecord} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {TextKey} from '#/translations';

type Props = {
  title: TextKey;
  children: ReactNode;
  /** It counts for nothing at the moment. */
  isVeiled?: boolean;
  outerStyle?: StyleRecord;
  outerElement?: ReactNode;
};

/** A card of the boosts with its title. */
export function BoostBlock({title, children, isVeiled = false, outerStyle = {}, outerElement}: Props) {
  const {getStyle, lang} = useApp();
  return (
    <GameCard
      enters="soon"
      fills
      style={getStyle(styles.content)}
      outerStyle={[getStyle(styles.block), getStyle(outerStyle)]}
      outerElement={
        <>
          {isVeiled ? <View style={veil.place}>{gray}</View> : null}
          {outerElement}
        </>
      }
    >
      <GameText fits role="heading" style={getStyle(isVeiled ? styles.veiledTitle : styles.title)}>
        {lang(title)}
      </GameText>
      {children}
    </GameCard>
  );
}

/**
 * Touches pass through the veil, and its rounded corners cut off what the gradient has too much.
 */
const veil = StyleSheet.create({
  place: {...StyleSheet.absoluteFill, borderRadius: 28, overflow: 'hidden', pointerEvents: 'none'},
});
/**
 * It is twice as high as the veil, so only its upper half is seen, from the dark end to the
 * middle.
 */
const gray = (
  <LinearGradient
    colors={[hex2rgba('#000', 25), hex2rgba('#FFF', 25)]}
    style={{width: '100%', height: '200%'}}
  />
);

/**
 * Shared by both titles, so that veiling changes the colour and not the layout.
 */
const title = {fontSize: 16, lineHeight: 24, maxFontSize: 20} as const;

const styles = styleTable({
  block: {marginBottom: 4},
  content: {paddingVertical: 12, paddingHorizontal: 16, justifyContent: 'space-between'},
  title,
  veiledTitle: {...title, color: 'qvLight'},
});
