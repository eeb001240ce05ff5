/*
 * Lays out the friends page: a line about the reward, a button that opens the invitation dialog,
 * one that copies the invitation, and the cards below. What stands in the cards depends on whether
 * there are friends: without any, an explanation of sharing comes first, otherwise their list
 * comes last. The actions go through play, so nothing is kept here.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';
import {GameButton} from '#/components/game/GameButton';
import {GameText} from '#/components/game/GameText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {GameProps} from '../gameProps';
import {reportInvitation} from '../reports';
import {FriendsCard} from './FriendsCard';
import {TextCard} from './TextCard';

/** The user's friends in the game, and the ways to invite more of them. */
export function FriendsTab({game: {info}, play}: GameProps) {
  const {getColor, getStyle, lang} = useApp();
  // While nothing is known the list is empty, and the page looks as it does for a user without
  // friends.
  const {referrals: friends = [], referralLimit: limit} = info ?? {};
  // Three friends with a limit of 10 give "3/10"; without a limit it is just 3. A limit of 0 is
  // still shown, because the test is for undefined.
  const count = limit === undefined ? friends.length : `${friends.length}/${limit}`;
  // Copying is reported here, while opening the dialog is not: there the report comes when the
  // user sends.
  const copy = () => {
    play.copyInvitation();
    reportInvitation('Copy link');
  };
  // The conditions on the number of friends end in null. With && an empty list would leave a bare
  // 0 among the views, which React Native doesn't allow outside a text.
  return (
    <View style={getStyle(styles.tab)}>
      <GameText numberOfLines={5} style={getStyle(styles.cashback)}>
        {lang('farming.friends.cashback')}
      </GameText>
      <View style={getStyle(styles.buttons)}>
        <GameButton
          label={`${lang('farming.friends.add')} ${count}`}
          onPress={() => play.open('invitation')}
          style={getStyle(styles.invite)}
          labelStyle={getStyle(styles.label)}
        />
        <DebouncedTouchable aria-label={lang('farming.friends.copyLink')} onPress={copy}>
          <LinearGradient
            colors={['#339E00', '#CCFF00']}
            start={{x: 0, y: 0}}
            end={{x: 1, y: 0}}
            style={copyButton}
          >
            <Icon name="copy" size={24} color={getColor('white')} />
          </LinearGradient>
        </DebouncedTouchable>
      </View>
      {friends.length ? null : <TextCard title="farming.faq.share" text="farming.faq.tps" />}
      <TextCard
        title="farming.ambassador"
        text="farming.ambassador.invites"
        onLink={play.reportInviteRequest}
      />
      {friends.length ? <FriendsCard friends={friends} /> : null}
    </View>
  );
}

/**
 * These are fixed colours and sizes, so the style needs no lookup through getStyle.
 */
const {copyButton} = StyleSheet.create({
  copyButton: {
    width: 56,
    height: 56,
    borderWidth: 1.5,
    borderColor: '#FFF',
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

const styles = styleTable({
  // The menu never covers the last card.
  tab: {gap: 16, paddingHorizontal: 16, paddingBottom: 120},
  cashback: {
    marginBottom: 2,
    fontFamily: font(500, true),
    fontSize: 20,
    lineHeight: 24,
    maxFontSize: 20,
    textTransform: 'none',
  },
  buttons: {flexDirection: 'row', gap: 8},
  invite: {flex: 1, height: 56},
  label: {fontSize: 24, lineHeight: 36, maxFontSize: 24},
});
