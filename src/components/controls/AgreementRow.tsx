import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {Checkbox} from './Checkbox';

/** The policy pages, each with the text of its link and its header. */
const pages = {
  'personal-data': {link: 'policy.pd', header: 'policy.pd.long'},
  'public-offer': {link: 'policy.eula', header: 'policy.eula.long'},
  'privacy-policy': {link: 'policy.quorvin', header: 'settingsC.privacyPolicy'},
} satisfies Record<string, {link: TextKey; header: TextKey}>;

type Props = {
  checked?: boolean;
  onCheck?: () => void;
  /** Draws attention to the box. */
  error?: boolean;
  /** Of the points game, which a policy page closes and opens again when it is left. */
  farming?: boolean;
  /** Names all three documents and has no box: going on is agreeing. */
  extended?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  linkColor?: string;
  /** Called before a policy page opens. */
  onLink?: () => void;
};

/** The user's consent to the policies, which its links show. */
export function AgreementRow({
  checked = false,
  onCheck,
  error,
  farming = false,
  extended = false,
  style,
  textStyle,
  linkColor,
  onLink,
}: Props) {
  const {getColor, getStyle, lang, open} = useApp();

  const openPage = (page: keyof typeof pages) => {
    onLink?.();
    navigationRef.navigate('PolicyScreen', {
      header: lang(pages[page].header),
      type: farming ? 'farming-privacy-policy' : page,
      unmountCallback: farming ? () => open({type: 'farming', value: {from: 'Farming icon'}}) : null,
    });
  };
  const link = (page: keyof typeof pages) => (
    <QVText role="link" style={{color: linkColor ?? getColor('qvBlue')}} onPress={() => openPage(page)}>
      {lang(pages[page].link)}
    </QVText>
  );
  return (
    <View style={[getStyle(styles.row), style]}>
      {extended ? null : (
        <Checkbox
          aria-label={`${lang('policy.agreeTo')} ${lang('policy.quorvin')}`}
          checked={checked}
          onCheck={onCheck}
          error={error}
          farming={farming}
        />
      )}
      <QVText
        numberOfLines={6}
        adjustsFontSizeToFit
        style={[getStyle(styles.text), getStyle(extended ? styles.extended : styles.besideBox), textStyle]}
      >
        {lang('policy.agreeTo')}{' '}
        {extended ? (
          <>
            {link('personal-data')}, {link('public-offer')} {lang('proVersion.info.and')}{' '}
          </>
        ) : null}
        {link('privacy-policy')}
      </QVText>
    </View>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', alignItems: 'center'},
  text: {flexShrink: 1, fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  besideBox: {marginStart: 12},
  extended: {fontSize: 12, lineHeight: 16, textAlign: 'center'},
});
