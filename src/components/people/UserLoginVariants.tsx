/*
 * Draws a caption and two provider buttons with a word between them. The farming flag is read once
 * at the top and changes the captions' style and capitals as well as the buttons' colours, so that
 * both buttons look alike. A tap starts the login for its provider and then tells the caller which
 * one it was.
 */
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Provider = 'google' | 'apple';
type ButtonProps = {
  provider: Provider;
  /** Hears of the choice before the provider's page opens. */
  callback?: (provider: Provider) => void;
  style?: StyleProp<ViewStyle>;
  iconColor?: string;
};

/**
 * Read out for the buttons, which show an icon and no text. The keys are the providers, so a new
 * one needs its name here.
 */
const names = {google: 'Google', apple: 'Apple'};

/**
 * The base style sets no background; the colour comes with the caller's style, which is laid over
 * it.
 */
function ProviderButton({provider, callback, style, iconColor}: ButtonProps) {
  const {getColor, getStyle} = useApp();
  const login = () => {
    // Isn't awaited: the callback runs as soon as this call returns, and it learns the provider
    // but not whether the login succeeds.
    void utils.oauthLogin(provider);
    callback?.(provider);
  };
  return (
    <Pressable
      role="button"
      aria-label={names[provider]}
      onPress={login}
      style={[getStyle(styles.button), style]}
    >
      <Icon name={provider} size={24} color={iconColor ?? getColor('qvDark')} />
    </Pressable>
  );
}

type Props = {
  /** The look of the points game. */
  farming?: boolean;
  oauthCallback?: (provider: Provider) => void;
};

/** Signs in through a provider, from the middle of something else. */
export function UserLoginVariants({farming = false, oauthCallback}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const caption = getStyle(farming ? styles.farmingCaption : styles.caption);
  const cased = (text: string) => (farming ? text.toUpperCase() : text);
  // The plain look names no iconColor, so the button falls back to qvDark; on the dark ground of
  // the farming look the icon has to be white.
  const look = farming
    ? {style: {backgroundColor: getColor('darkBg')}, iconColor: getColor('white')}
    : {style: {backgroundColor: getColor('white')}};
  return (
    <View style={getStyle(styles.block)}>
      <QVText style={caption}>{cased(lang('user.oauth.loginWith'))}</QVText>
      <View style={getStyle(styles.row)}>
        <ProviderButton provider="google" callback={oauthCallback} {...look} />
        <QVText style={caption}>{cased(lang('common.or'))}</QVText>
        <ProviderButton provider="apple" callback={oauthCallback} {...look} />
      </View>
    </View>
  );
}

/**
 * Spread first into both captions, so that what follows can replace parts of it, as farmingCaption
 * does with the font. The const assertion keeps 'center' a literal, which the style's type asks
 * for.
 */
const caption = {fontSize: 16, lineHeight: 24, fontFamily: font(600), textAlign: 'center'} as const;

const styles = styleTable({
  block: {marginTop: 24},
  caption: {...caption, color: 'white'},
  farmingCaption: {...caption, fontFamily: font(600, true), color: 'darkBg'},
  row: {marginTop: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  button: {
    width: 56,
    height: 40,
    marginHorizontal: 8,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
