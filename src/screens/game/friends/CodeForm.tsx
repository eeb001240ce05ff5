/*
 * Holds the typed text and hands it on without a button: each change is trimmed and measured, and
 * from five characters on it goes to play.applyCode. The answer comes later through a callback,
 * which ends the form and reports the result, whether the code was accepted or not.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {GameText} from '#/components/game/GameText';
import {QVInput} from '#/components/input/QVInput';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Play} from '../gameProps';
import {reportInvitation} from '../reports';

type Props = {play: Play; onEnd: () => void};

/** Codes have so many characters. */
const COMPLETE = 5;

/** Takes a friend's code, and applies it as soon as it is complete. */
export function CodeForm({play, onEnd}: Props) {
  const {getStyle, lang} = useApp();
  const [code, setCode] = useState('');
  // The field keeps the text as typed, and the trimmed one is what counts: " ab12 " has four
  // characters and waits, " ab123" goes out as "ab123". The field takes up to 8 characters, so a
  // few spaces around a pasted code don't cut it off.
  const change = ({data}: {data: string}) => {
    setCode(data);
    const typed = data.trim();
    if (typed.length < COMPLETE) return;
    play.applyCode(typed, isAccepted => {
      onEnd();
      reportInvitation('Restore a referal', isAccepted ? 'success' : 'fail');
    });
  };
  return (
    <View style={{gap: 16}}>
      <GameText flat numberOfLines={10} style={getStyle(styles.text)}>
        {lang('farming.friends.referral.description')}
      </GameText>
      <QVInput
        noShadow
        value={code}
        onInput={change}
        maxLength={8}
        keyboardType="default"
        autoCapitalize="none"
        placeholder={lang('farming.referral.code')}
        style={[getStyle(styles.field), {borderColor: '#14AB80'}]}
        inputTextStyle={getStyle(styles.code)}
      />
    </View>
  );
}

const styles = styleTable({
  text: {fontFamily: font(400, true), fontSize: 16, lineHeight: 22, maxFontSize: 20, textTransform: 'none'},
  field: {
    height: 56,
    borderWidth: 1,
    borderRadius: 28,
    backgroundColor: 'white',
  },
  code: {
    fontFamily: font(600, true),
    fontSize: 20,
    lineHeight: 36,
    maxFontSize: 20,
    color: 'darkBg',
    textAlign: 'center',
  },
});
