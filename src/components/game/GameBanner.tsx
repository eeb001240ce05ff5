/*
 * Draws a card that advertises the game: a picture behind a heading, a short text and a button.
 * All its wording comes from `lang`. Only the button is given a handler here, which passes a
 * `farming` request to the app's `open`.
 */
import {StyleSheet, View} from 'react-native';
import {images} from '#/images/images';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {ShadowContainer} from '../layout/ShadowContainer';
import {QvBaseImage} from '../pictures/QvBaseImage';
import {QVText} from '../text/QVText';
import {Button} from '../touch/Button';
import {useApp} from '../useApp';
import {mirrored} from '../pictures/mirrored';

/** Invites to the game from another screen. */
export function GameBanner() {
  const {getStyle, lang, open} = useApp();
  // The picture's ground comes first and takes no room in the layout, so the texts and the button
  // that follow are painted over it.
  return (
    <ShadowContainer style={getStyle(styles.card)}>
      <View style={getStyle(styles.ground)}>
        {/* The texts begin beside its cubes. */}
        <QvBaseImage source={images.farmingBg} style={[StyleSheet.absoluteFill, mirrored()]} />
      </View>
      <QVText role="heading" style={getStyle(styles.title)}>
        {lang('farming.start')}
      </QVText>
      <QVText style={getStyle(styles.text)}>{lang('farming.start.description')}</QVText>
      <Button
        text={lang('farming.go')}
        onPress={() => open({type: 'farming', value: {from: 'Banner in settings'}})}
        style={{width: '50%'}}
      />
    </ShadowContainer>
  );
}

/**
 * `ground` repeats the card's radius of 16 because it does the clipping itself; change both
 * together. `text` stops at 55% of the width and leaves the rest of the picture free.
 */
const styles = styleTable({
  card: {marginTop: 12, padding: 16, borderRadius: 16, backgroundColor: 'default_dark_grey'},
  ground: {...StyleSheet.absoluteFill, borderRadius: 16, overflow: 'hidden'},
  title: {marginBottom: 16, fontSize: 24, lineHeight: 32, fontFamily: font(600), color: 'white'},
  text: {
    maxWidth: '55%',
    marginBottom: 16,
    fontSize: 12,
    maxFontSize: 16,
    lineHeight: 18,
    fontFamily: font(400),
    color: 'white',
  },
});
