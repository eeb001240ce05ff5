import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type Props = {
  description: string;
  /** The buttons stand side by side. */
  row?: boolean;
  /** The opener's name, for analytics. */
  from?: string;
  /** What closes the sheet that would otherwise cover the sign-in. */
  addAction?: () => void;
};

/** The host goes first; in milliseconds. */
const DELAY = 500;

/** What a guest sees in place of something that needs an account. */
export function SuggestSignIn({description, row = false, from = 'News', addAction}: Props) {
  const {getStyle, lang} = useApp();
  const authorise = async (register: boolean) => {
    addAction?.();
    await utils.asyncDelay(DELAY);
    navigationRef.navigate('AuthScreen', {from, register});
  };
  const buttons = [
    <Button
      key="in"
      shared={row}
      text={lang('user.signIn')}
      onPress={() => void authorise(false)}
      style={!row && {width: '100%'}}
    />,
    <Button
      key="up"
      disabledClickable
      shared={row}
      text={lang('user.registerNew')}
      onPress={() => void authorise(true)}
      style={!row && {width: '100%'}}
    />,
  ];
  return (
    <View style={getStyle(styles.block)}>
      <QVText style={getStyle(row ? styles.question : styles.remark)}>{description}</QVText>
      {row ? <ButtonPair>{buttons}</ButtonPair> : <View style={{gap: 16}}>{buttons}</View>}
    </View>
  );
}

const styles = styleTable({
  block: {width: '100%', gap: 16},
  question: {fontSize: 16, lineHeight: 24, fontFamily: font(600), color: 'dark_light', textAlign: 'center'},
  remark: {fontSize: 12, lineHeight: 16, fontFamily: font(500), color: 'medium_light', textAlign: 'center'},
});
