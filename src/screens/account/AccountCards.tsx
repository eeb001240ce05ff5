/*
 * Draws the cards and fields of the account page that deal with the ban, the fields of work, the
 * social networks and the text about the user. Nothing here keeps the edited values: they come in
 * through `edited`, and each edit goes out through `change` as a partial object with just the part
 * that differs. The text fields also report where they stand when they take the focus, so that the
 * page around them can scroll there.
 */
import {useNavigation} from '@react-navigation/native';
import {useRef, type ReactNode} from 'react';
import {View} from 'react-native';
import type {QVInputHandle, QVInputProps} from '#/components/input/inputProps';
import {QVInput} from '#/components/input/QVInput';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {TextKey} from '#/translations';
import type {AuthPayload} from '#/types/user';
import {utils} from '#/utils';
import {withoutBase, type Edited} from './ownProfile';
import {ProfileRow} from './ProfileRow';

type Props = {edited: Edited; change: (part: Partial<Edited>) => void};

/** Why the user is banned. */
export function StatusCard({record: {profileStatus}}: {record: AuthPayload}) {
  const {getStyle, lang} = useApp();
  const isBanned = useAppSelector(selectors.isBanned);
  // A ban without a title shows nothing, and so does a title that is left while the user isn't
  // banned.
  if (!isBanned || !profileStatus?.title) return null;
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <QVText style={getStyle(styles.label)}>{lang('user.profileStatus')}</QVText>
      <QVText style={getStyle(styles.warning)}>{profileStatus.title}</QVText>
      <QVText style={getStyle(styles.warning)}>
        {lang('user.bannedReason')}: {profileStatus.reason || '-'}
      </QVText>
    </ShadowContainer>
  );
}

/**
 * Ties the type that the picking screen knows to the field of the edited profile, so that reading
 * and writing can't go to different lists.
 */
const specFields = {main: 'mainSpecs', secondary: 'secondarySpecs'} as const;

/** The fields of work. */
export function SpecsCard({edited, change}: Props) {
  const {getStyle, lang} = useApp();
  const navigation = useNavigation();
  // Joined inside the selector on purpose: two equal strings count as unchanged, while a new array
  // after each store update would draw the card again. An empty list gives an empty string, and
  // the row then shows the invitation to choose.
  const main = useAppSelector(state => selectors.specNames(state, edited.mainSpecs).join(', '));
  const secondary = useAppSelector(state => selectors.specNames(state, edited.secondarySpecs).join(', '));
  const pick = (type: 'main' | 'secondary') =>
    navigation.navigate('UserSpecScreen', {
      type,
      picked: utils.filterViableSpecs(edited[specFields[type]]),
      // The first argument isn't needed here. Picking for `secondary` ends as
      // `change({secondarySpecs: picked})` and leaves the main ones alone.
      callback: (_, picked) => change({[specFields[type]]: picked}),
    });
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <ProfileRow
        label={lang('user.spec.main')}
        value={main || lang('user.spec.choose')}
        onPress={() => pick('main')}
      />
      <ProfileRow
        label={lang('user.spec.secondary')}
        value={secondary || lang('user.spec.choose')}
        onPress={() => pick('secondary')}
      />
    </ShadowContainer>
  );
}

/**
 * `onFocusAt` is taken out before the rest goes to the input, which has its own `onFocus` with a
 * yes or no.
 */
type FieldProps = QVInputProps & {onFocusAt: (pageY: number) => void};

/** A field that tells its place on the unscrolled page when it takes the focus, and shows the end of a long text. */
function PlacedInput({onFocusAt, ...props}: FieldProps) {
  // Zero stands for a place that isn't known yet. It is a ref because nothing drawn depends on it.
  const place = useRef(0);
  const field = useRef<QVInputHandle>(undefined);
  return (
    <QVInput
      {...props}
      onRef={handle => void (field.current = handle)}
      onInputLayout={pageY => {
        // Keeps the first place that isn't zero. With reports of 0, 640 and then 300 it stays 640,
        // so a layout measured after scrolling doesn't replace the place on the unscrolled page.
        place.current ||= pageY;
      }}
      onFocus={isFocused => {
        // The input calls this when it loses the focus too, and then the page should stay where it
        // is.
        if (!isFocused) return;
        field.current?.scrollInput();
        if (place.current) onFocusAt(place.current);
      }}
    />
  );
}

type AboutProps = Props & {
  heading: (key: TextKey) => ReactNode;
  /** With the field's place on the unscrolled page. */
  onFocus: (pageY: number) => void;
};

/** The social networks, and what the user tells about himself. */
export function AboutFields({edited, change, heading, onFocus}: AboutProps) {
  // An edit of one network passes on a copy of the whole `socials` object with its own key
  // replaced, so the other networks stay in it. The text goes through `withoutBase` first, as the
  // base address is given to the input apart from the value, as a prefix for the focused field.
  const {getColor, getStyle, lang} = useApp();
  return (
    <>
      {heading('user.socialNetworks')}
      <ShadowContainer softShadow style={getStyle(styles.card)}>
        {AppConstants.userSocials.map(({key, icon, iconSize, translation, baseURL}) => (
          <View key={key} style={getStyle(styles.network)}>
            <View style={getStyle(styles.networkIcon)}>
              <Icon name={icon} size={iconSize} color={getColor('dark_white')} />
            </View>
            <PlacedInput
              noShadow
              scrollable
              keyboardType="default"
              autoCapitalize="none"
              tooltip={lang(translation)}
              onFocusPrefix={baseURL}
              value={edited.socials[key]}
              onInput={({data}) => change({socials: {...edited.socials, [key]: withoutBase(data, baseURL)}})}
              onFocusAt={onFocus}
              style={getStyle(styles.networkInput)}
            />
          </View>
        ))}
      </ShadowContainer>
      {heading('user.aboutMe')}
      <PlacedInput
        multiline
        softShadow
        keyboardType="default"
        maxLength={160}
        placeholder={lang('user.aboutMeTooltip')}
        value={edited.aboutMe}
        onInput={({data}) => change({aboutMe: data})}
        onFocusAt={onFocus}
        style={getStyle(styles.about)}
      />
    </>
  );
}

/**
 * The icons differ in size, so they stand centred in a column of fixed width, and the inputs
 * beside them begin at the same place.
 */
const styles = styleTable({
  card: {padding: 16, gap: 12, borderRadius: 8, backgroundColor: 'default_bg_dark'},
  label: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  warning: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'qvRed'},
  network: {flexDirection: 'row', alignItems: 'center', gap: 16},
  networkIcon: {width: 24, alignItems: 'center'},
  networkInput: {flex: 1, minHeight: 48, paddingHorizontal: 0, borderRadius: 0},
  about: {flexGrow: 0, minHeight: 120, borderRadius: 8},
});
