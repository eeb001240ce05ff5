/*
 * Opens a full-screen page that presents one feature to a guest, with buttons to register and to
 * sign in. The key given to the dialog chooses the page, and show is where that page is set, its
 * timer started and its view reported. Benefits draws the page and fits the picture into the room
 * that the texts leave. Either button closes the page first and then goes to AuthScreen.
 */
import {useState} from 'react';
import {Keyboard, ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Button} from '#/components/touch/Button';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {navigationRef} from '#/platform/exchange/navigation';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';

type LoginBenefit = keyof typeof AppConstants.loginBenefits;

/**
 * What analytics calls each page. The Record type demands an entry for each benefit, so a new one
 * without a name here fails the type check.
 */
const reported: Record<LoginBenefit, string> = {
  comments: 'News Commenting',
  reactions: 'News reactions',
  folio: 'Notifications in Trevano',
  news: 'Advaced news settings',
};

/** Of the picture, where there is room; a smaller one than the least shows nothing. */
const PICTURE = 320;
const LEAST = 80;

/**
 * Belongs to the module and not to a component: show starts it when a page opens, and reportView
 * reads it.
 */
const timer = new utils.TimeTracker();

/**
 * Called when the page closes, because the time it was in view is known only then.
 */
function reportView(page: LoginBenefit) {
  utils.eventReporter({
    analyticsEvent: 'ScreenView',
    data: {
      Variant: reported[page],
      Language: utils.getLang(),
      Name: 'Sign Up Onboarding Single',
      ViewInterval: timer.time(),
    },
  });
}

/** Tells a guest what signing in gives, for the feature that has just been tried. */
export function LoginBenefits(props: DialogProps<{key: LoginBenefit | null}>) {
  const {open} = useApp();
  const [page, setPage] = useState<LoginBenefit | null>(null);

  // Opens the page for a key and closes it for null. A call that changes nothing returns early:
  // asking for the open page again doesn't restart the timer, and closing when nothing is open
  // reports nothing.
  const show = (next: LoginBenefit | null) => {
    if (next === page) return;
    Keyboard.dismiss();
    if (next) timer.start();
    else if (page) reportView(page);
    setPage(next);
  };
  useDialog(props, ({key}) => {
    show(key);
    // Who signs in leaves the stories, too.
    open({type: 'news_stories', value: false});
  });
  // The close button, both sign-in buttons and FullScreen itself all end here, so each of these
  // ways out is reported.
  const close = () => show(null);

  return (
    <FullScreen isVisible={page !== null} onClose={close}>
      {page ? <Benefits page={page} onClose={close} /> : null}
    </FullScreen>
  );
}

/**
 * The picture is positioned absolutely and takes no room in the layout. An empty view between
 * heading and description grows into what is left, and its measured position and height decide the
 * picture's size.
 */
function Benefits({page, onClose}: {page: LoginBenefit; onClose: () => void}) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const {top, bottom} = useSafeAreaInsets();
  /** What heading and description leave free, which grow with the font. */
  const [free, setFree] = useState({y: 0, height: Infinity});
  // On a screen 800 high the picture begins at 120, or lower if the heading ends below that. With
  // a free area at y 100 and 300 high, the size is min(320, 100 + 300 - 120) = 280. If the area is
  // only 90 high, 70 remains, which is under LEAST, and no icon is drawn. Before the first layout
  // the height is Infinity, which gives the full 320.
  const pictureTop = Math.max(utils.getTrueScreenHeight() * 0.15, free.y);
  const size = Math.min(PICTURE, free.y + free.height - pictureTop);
  const {header, descr, icon} = AppConstants.loginBenefits[page];
  // The page closes before the navigation, so its view is reported and it doesn't stay open over
  // AuthScreen.
  const authorise = (register: boolean) => {
    onClose();
    navigationRef.navigate('AuthScreen', {register});
  };
  return (
    <View style={[getStyle(styles.page), {paddingTop: top || 20, paddingBottom: bottom + 16}]}>
      <View style={[getStyle(styles.picture), {top: pictureTop}]}>
        {size < LEAST ? null : <Icon name={icon} size={size} color={getColor('dark_white')} />}
      </View>
      <View style={getStyle(styles.head)}>
        <QVText role="heading" numberOfLines={10} style={getStyle(styles.title)}>
          {lang(header)}
        </QVText>
        <DebouncedTouchable
          role="button"
          aria-label={say('close')}
          hitSlop={12}
          onPress={onClose}
          style={getStyle(styles.close)}
        >
          <Icon name="close_thick" size={13} color={getColor('defaultIcon')} />
        </DebouncedTouchable>
      </View>
      <View onLayout={({nativeEvent}) => setFree(nativeEvent.layout)} style={getStyle(styles.free)} />
      <ScrollView style={getStyle(styles.scroller)}>
        <QVText style={getStyle(styles.text)}>{lang(descr)}</QVText>
      </ScrollView>
      <Button
        text={lang('user.registerNew')}
        onPress={() => authorise(true)}
        style={getStyle(styles.register)}
        textStyle={getStyle(styles.label)}
      />
      <Button
        noBackground
        text={lang('user.signIn')}
        onPress={() => authorise(false)}
        style={getStyle(styles.signIn)}
        textStyle={getStyle(styles.plainLabel)}
      />
    </View>
  );
}

/**
 * Shared by both buttons; the plain one adds only its colour.
 */
const label = {fontSize: 16, lineHeight: 24, fontFamily: font(500)} as const;

/**
 * The scroller may shrink but not grow, so a long description scrolls instead of pushing the
 * buttons off the page, and spare height goes to free. The picture ignores touches, so it can't
 * block what it overlaps.
 */
const styles = styleTable({
  page: {flex: 1, paddingHorizontal: 16, backgroundColor: 'contentBackground'},
  picture: {position: 'absolute', alignSelf: 'center', pointerEvents: 'none'},
  head: {flexDirection: 'row', marginTop: 27, marginBottom: 12},
  title: {flex: 1, fontSize: 20, lineHeight: 28, fontFamily: font(700), color: 'dark_white'},
  close: {width: 28, height: 30, alignItems: 'center', justifyContent: 'center'},
  free: {flex: 1},
  scroller: {flexGrow: 0, flexShrink: 1, marginBottom: 24},
  text: {
    fontSize: 14,
    lineHeight: 22,
    maxFontSize: 20,
    fontFamily: font(400),
    color: 'dark_white',
    textAlign: 'center',
  },
  register: {width: '100%', height: 48, borderRadius: 16},
  signIn: {width: '100%', height: 48, marginTop: 16},
  label,
  plainLabel: {...label, color: 'dark_white'},
});
