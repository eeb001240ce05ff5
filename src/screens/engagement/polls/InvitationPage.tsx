/*
 * Lays out an invitation in layers: a background picture, the logo, a card at the lower edge and a
 * cross to close it. The card scrolls inside itself and holds the poll's picture, title,
 * description if there is one, and the button to take part. The page keeps no state and reports
 * its two outcomes through callbacks.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {Button} from '#/components/touch/Button';
import {CloseButton} from '#/components/touch/CloseButton';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PollItem} from '#/types/polls';
import {utils} from '#/utils';

/**
 * The button calls onTake and the cross onClose. Neither hides the page by itself, so the caller
 * has to remove it in both cases, as PollInvitation does by setting its poll to null.
 */
type Props = {poll: PollItem; onTake: () => void; onClose: () => void};

/** What a poll is about, over the whole screen. */
export function InvitationPage({poll, onTake, onClose}: Props) {
  const {getStyle, lang} = useApp();
  // With a top inset of 47 the logo starts at 103 and the cross at 58. The bottom inset becomes an
  // empty view at the end of the scrolled content, so the card reaches the edge of the screen
  // while its button can still be scrolled clear of the system's area.
  const {top, bottom} = useSafeAreaInsets();
  // The background is sized in numbers, and the hook renders again with new ones when the window
  // changes, for instance on rotation.
  const {width, height} = useWindowDimensions();
  return (
    <View style={getStyle(styles.page)}>
      <View style={[StyleSheet.absoluteFill, {top: -utils.getNavBarBottomInset()}]}>
        <Icon name="promo_auth_bg" width={width} height={height} />
      </View>
      <View style={[getStyle(styles.logo), {top: top + 56}]}>
        <Icon name="qv_logo_w_text" width={182} height={102} />
      </View>
      <LinearGradient colors={['#2F3C42', '#191C1E']} style={getStyle(styles.card)}>
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          <QvBaseImage
            source={poll.image}
            height={192}
            containerStyle={getStyle(styles.picture)}
            style={whole}
          />
          <View style={getStyle(styles.tag)}>
            <QVText numberOfLines={1} adjustsFontSizeToFit style={getStyle(styles.tagText)}>
              {lang('common.polls.title')}
            </QVText>
          </View>
          <QVText role="heading" style={[getStyle(styles.title), writtenLike(poll.title)]}>
            {poll.title}
          </QVText>
          {poll.description ? (
            <QVText style={[getStyle(styles.text), writtenLike(poll.description)]}>{poll.description}</QVText>
          ) : null}
          <Button
            text={lang('common.polls.doParticipate')}
            onPress={onTake}
            style={getStyle(styles.button)}
          />
          <View style={{height: bottom}} />
        </ScrollView>
      </LinearGradient>
      <CloseButton onPress={onClose} style={[getStyle(styles.close), {top: top + 11}]} />
    </View>
  );
}

/**
 * Fills the container across; the container clips the picture to its rounded corners.
 */
const whole = {width: '100%'} as const;

/**
 * Later children are painted over earlier ones. A card that grows to its limit of 80% can cover
 * the logo, but the cross comes last and stays on top, where it can be pressed. Below that limit
 * the card is as high as its content.
 */
const styles = styleTable({
  page: {flex: 1, justifyContent: 'flex-end', backgroundColor: 'darkBg'},
  logo: {position: 'absolute', alignSelf: 'center'},
  card: {maxHeight: '80%', padding: 16, borderRadius: 16},
  picture: {height: 192, borderRadius: 8, overflow: 'hidden', backgroundColor: 'qvDark'},
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '25%',
    marginTop: 16,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: 'qvGreen',
  },
  tagText: {fontSize: 12, lineHeight: 16, maxFontSize: 14, fontFamily: font(600), color: 'qvDark'},
  title: {marginTop: 12, fontSize: 24, lineHeight: 30, fontFamily: font(700), color: 'white'},
  text: {marginTop: 8, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'white'},
  button: {width: '100%', height: 48, marginTop: 24, borderRadius: 16},
  close: {position: 'absolute', end: 11},
});
