/*
 * Shows guests one of two invitations as a full-screen dialog and watches the store for how it
 * ends. A sign-in closes it and may open the game, a first sign-in through a provider leads on to
 * the confirmation, and a refused one just closes it. What has to outlast the page, the wish for
 * the game and the chosen provider, is kept in refs, while the state says only which page is
 * shown.
 */
import {useRef, useState} from 'react';
import {Keyboard, StatusBar, View} from 'react-native';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {GameRegistration} from '#/components/game/GameRegistration';
import {useApp} from '#/components/useApp';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {useBecameTrue} from '#/store/hooks/useBecameTrue';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {PromotionPage} from './PromotionPage';

/** What a guest sees; the game has a look of its own. */
const looks = {
  plain: {Page: PromotionPage, ground: 'darkBg'},
  game: {Page: GameRegistration, ground: 'farmingBg'},
} as const;

type Look = keyof typeof looks;

/**
 * Shared by the whole module: started when a page appears and read when it is hidden.
 */
const timer = new utils.TimeTracker();

function reportView(look: Look) {
  const data = {
    Language: utils.getLang(),
    Name: 'In-app Promo',
    ViewInterval: timer.time(),
    VariantID: utils.getVariant('user.promoAuth.slogan'),
    Variant: look === 'game' ? 'TPS Farming' : 'Registration on start',
  };
  utils.eventReporter({analyticsEvent: 'ScreenView', data});
}

const reportSignUp = (SignUpBy: string) =>
  utils.eventReporter({
    analyticsEvent: 'Sign up button on start',
    data: {SignUpBy, Language: utils.getLang()},
  });

/** Invites guests to register, and those who came for the game then find it open. */
export function RegistrationPromotion(props: DialogProps<{value?: boolean}>) {
  const {getColor, open} = useApp();
  // Null while nothing is shown.
  const [shown, setShown] = useState<Look | null>(null);
  /** It outlives the way to the registration. */
  const wantsGame = useRef(false);
  // Set by a tap on a provider and read later, when the store asks for the confirmation.
  const provider = useRef<'google' | 'apple' | ''>('');

  useDialog(props, ({value: isForGame = false}) => {
    // Nobody has asked for the plain one: it takes no other's place, and no dialog's that has opened meanwhile.
    if (!isForGame && (shown || store.getState().modals.any_modal_active)) return;
    Keyboard.dismiss();
    // If the game's page takes the place of the plain one, the time runs on, since the two count
    // as one view.
    if (!shown) timer.start();
    // Set at each opening, so a wish from an earlier one does not carry over to the plain page.
    wantsGame.current = isForGame;
    setShown(isForGame ? 'game' : 'plain');
  });
  // Reports a view only while a page is shown. A sign-in after the way to the registration comes
  // through here again and is not counted twice.
  const hide = () => {
    if (shown) reportView(shown);
    setShown(null);
  };
  // Drops the wish for the game as well, which is why the way to the registration calls hide
  // instead.
  const close = () => {
    wantsGame.current = false;
    hide();
  };
  const authorise = (params: {register: boolean; confirmOauth: boolean}) => {
    hide();
    navigationRef.navigate('AuthScreen', {
      ...params,
      oauthMethod: provider.current,
      from: 'Registration on start promo',
    });
  };

  useBecameTrue(useAppSelector(selectors.isSignedIn), () => {
    // Has to be read before close, which clears the wish. This also runs when the page is already
    // hidden, so that someone who registered on the other screen still gets to the game.
    const isGameNext = wantsGame.current && !store.getState().app.farming_referral_code;
    close();
    // A friend's code that waits opens the game itself.
    if (isGameNext) open({type: 'farming', value: {from: 'Farming icon'}});
  });
  // Acts only while a page is shown; a confirmation that comes up at another time is not led on
  // from here.
  useBecameTrue(
    useAppSelector(({user}) => user.oauth_should_confirm),
    () => shown && authorise({register: false, confirmOauth: true}),
  );
  useBecameTrue(
    useAppSelector(({user}) => Object.keys(user.auth_error || {}).length > 0),
    () => shown && close(),
  );

  // A page has to be named even while nothing is shown, and the plain one fills that place.
  const {Page, ground} = looks[shown ?? 'plain'];
  return (
    <FullScreen isVisible={shown !== null} onClose={close}>
      <View style={{flex: 1, backgroundColor: getColor(ground)}}>
        <StatusBar barStyle="light-content" />
        <Page
          onClose={close}
          onRegister={() => {
            reportSignUp('Email');
            authorise({register: true, confirmOauth: false});
          }}
          oauthCallback={name => {
            provider.current = name;
            // The report carries the name with a capital, "Google" for "google", in line with
            // "Email" above.
            reportSignUp(utils.capitalize(name));
          }}
        />
      </View>
    </FullScreen>
  );
}
