/*
 * Draws a heading with a cross and, below it, a long text that can be selected and holds links. It
 * keeps no state: the cross asks play to close the help, and the links are handed to play as well.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import {CloseButton} from '#/components/touch/CloseButton';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import type {GameProps} from './gameProps';

/** Explains the game. It lies over all of its screens. */
export function HelpPage({play}: GameProps) {
  const {getColor, getStyle, lang} = useApp();
  // The fades run when the page is mounted and unmounted, so it needs no flag for being visible.
  // The content begins 16 below the status bar, at 40 for a bar of 24. The wide padding at its end
  // lets the last lines be scrolled well above the lower edge.
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      style={[StyleSheet.absoluteFill, {backgroundColor: getColor('contentBackground')}]}
    >
      <ScrollView contentContainerStyle={{paddingTop: utils.getStatusBarHeight() + 16, paddingBottom: 200}}>
        <View style={getStyle(styles.head)}>
          <QVText role="heading" style={getStyle(styles.title)}>
            {lang('farming.faqHeader')}
          </QVText>
          <CloseButton size={16} color="dark_white" onPress={() => play.close('help')} />
        </View>
        <QVText selectable linkCallback={play.reportInviteRequest} style={getStyle(styles.text)}>
          {lang('farming.faqText')}
        </QVText>
      </ScrollView>
    </Animated.View>
  );
}

/**
 * The title's flex lets it wrap and keeps the cross at the end of the row.
 */
const styles = styleTable({
  head: {flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, marginBottom: 16},
  title: {
    flex: 1,
    marginEnd: 16,
    fontSize: 32,
    lineHeight: 40,
    fontFamily: font(600, true),
    color: 'dark_white',
  },
  text: {
    marginHorizontal: 16,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: font(300, true),
    color: 'dark_white',
  },
});
