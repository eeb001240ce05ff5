import isEqual from 'fast-deep-equal/react';
import {memo, type ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useSpoken} from '../text/useSpoken';
import {Ripple} from '../touch/Ripple';
import {useQuietTime} from '../touch/useQuietTime';
import {useApp} from '../useApp';
import {headerButtons, type HeaderInputs} from './headerButtons';
import {HeaderIcon} from './HeaderIcon';
import {OwnAvatar} from './OwnAvatar';

type Props = HeaderInputs & {
  /** The title. */
  text?: string;
  /** The title for screen readers, where the screen shows none. */
  spokenTitle?: string;
  /** The large title of a tab's screen. */
  isRoot?: boolean;
  /** Over the whole bar; otherwise the title follows the back button. */
  headerCentered?: boolean;
  /** A somewhat smaller large title. */
  dynamicHeader?: boolean;
  /** Always a white bar. */
  noDarkMode?: boolean;
  onBack?: () => void;
  /** Shows the own avatar while a user is signed in. */
  userProfile?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** While the screen slides away, a second tap would close the one below it too; in milliseconds. */
const LEAVING = 600;

/** The bar at the top of a screen. Each button is switched on by its callback. */
export const Header = memo(function Header({
  text = '',
  spokenTitle,
  isRoot = false,
  headerCentered = true,
  dynamicHeader = false,
  noDarkMode = false,
  onBack,
  userProfile = false,
  style,
  ...inputs
}: Props) {
  const {getColor, getStyle} = useApp();
  const say = useSpoken();
  const mayLeave = useQuietTime(LEAVING);

  const titleStyle = [
    getStyle(styles.title),
    headerCentered && getStyle(styles.centredTitle),
    isRoot && getStyle(styles.rootTitle),
    dynamicHeader && getStyle(styles.dynamicTitle),
    noDarkMode && getStyle(styles.darkTitle),
  ];
  const title = text ? (
    <QVText role="heading" numberOfLines={isRoot ? 1 : 2} style={titleStyle}>
      {text}
    </QVText>
  ) : null;
  return (
    <View style={[getStyle(styles.bar), noDarkMode && getStyle(styles.whiteBar), style]}>
      {title && headerCentered ? <View style={getStyle(styles.middle)}>{title}</View> : null}
      <View
        style={[
          getStyle(styles.group),
          Boolean(text) && (headerCentered ? getStyle(styles.atStart) : {flex: 1}),
        ]}
      >
        {onBack ? (
          <Ripple
            aria-label={say('back')}
            onPress={() => mayLeave() && onBack()}
            style={getStyle(styles.back)}
          >
            <Icon name="arrow_left" size={16} color={getColor(noDarkMode ? 'qvDark' : 'defaultIcon')} rtl />
          </Ripple>
        ) : null}
        {userProfile ? <OwnAvatar /> : null}
        {headerCentered ? null : title}
      </View>
      {spokenTitle ? (
        <View accessible role="heading" aria-label={spokenTitle} style={getStyle(styles.spoken)} />
      ) : null}
      <View
        style={[
          getStyle(styles.group),
          {marginEnd: 10},
          Boolean(text) && headerCentered && getStyle(styles.atEnd),
        ]}
      >
        {headerButtons(inputs).map(button =>
          'own' in button ? (
            <Slot key={button.key}>{button.own}</Slot>
          ) : (
            <HeaderIcon
              key={button.key}
              look={noDarkMode ? {...button.look, color: 'qvDark'} : button.look}
              onPress={button.onPress}
            />
          ),
        )}
      </View>
    </View>
  );
}, isEqual);

/** Room for a button that takes its own taps. */
function Slot({children}: {children: ReactNode}) {
  const {getStyle} = useApp();
  return <View style={getStyle(styles.slot)}>{children}</View>;
}

const {headerHeight, headerTextStyle} = AppConstants;

const styles = styleTable({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // A title of two lines makes it higher.
    minHeight: headerHeight,
    backgroundColor: 'contentBackground',
  },
  whiteBar: {backgroundColor: 'white'},
  // The groups lie above the centred title, so that their buttons stay tappable.
  group: {flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', pointerEvents: 'box-none'},
  atStart: {position: 'absolute', top: 0, bottom: 0, start: 0},
  atEnd: {position: 'absolute', top: 0, bottom: 0, end: 0},
  middle: {
    flex: 1,
    marginHorizontal: 50,
    paddingVertical: 8,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  spoken: {flex: 1, alignSelf: 'stretch', pointerEvents: 'none'},
  back: {width: 56, height: '100%', justifyContent: 'center', paddingStart: 16},
  slot: {minWidth: 40, height: '100%', alignItems: 'center', justifyContent: 'center'},
  title: {...headerTextStyle.ios, lineHeight: 30, color: 'dark_white', flexShrink: 1, marginEnd: 10},
  centredTitle: {
    fontSize: 16,
    lineHeight: 22,
    maxFontSize: 22,
    fontFamily: font(600),
    textAlign: 'center',
    marginEnd: 0,
  },
  rootTitle: {fontSize: 24, lineHeight: 29, maxFontSize: 26},
  dynamicTitle: {fontSize: 22, lineHeight: 27, maxFontSize: 24},
  darkTitle: {color: 'qvDark'},
});
