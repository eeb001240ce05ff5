/*
 * Shows an author's picture, badges, followers and speciality in a card whose larger part opens
 * the profile, while the follow button beside it works by itself. The author's facts come from the
 * item; only the name of the speciality is looked up in the store. The card is redrawn when its
 * props differ in content or the looked-up name changes, so a new but equal item costs no drawing.
 */
import isEqual from 'fast-deep-equal/react';
import {memo} from 'react';
import {Pressable, View, type StyleProp, type ViewStyle} from 'react-native';
import {navigationRef} from '#/platform/exchange/navigation';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {SelvarAuthor} from '#/types/selvar';
import {utils} from '#/utils';
import {ShadowContainer} from '../layout/ShadowContainer';
import {UserAvatar} from '../people/UserAvatar';
import {UserTagsRow} from '../people/UserTagsRow';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {SelvarFollowButton} from './SelvarFollowButton';

/**
 * Compared deeply, style included. An item changed in place would go unnoticed, since it equals
 * itself; changes must come as a new object.
 */
type Props = {item: SelvarAuthor; style?: StyleProp<ViewStyle>};

/** An author in short, with a button to follow. */
export const SelvarAuthorCard = memo(function SelvarAuthorCard({item, style}: Props) {
  const {getColor, getStyle, lang} = useApp();
  // The defaults stand in for undefined only. With 0 new followers in a day, the green addition is
  // left out; with 5, it reads " + 5" after the total.
  const {id, nickname, avatar, selvarNumFollowers = 0, selvarNumFollowers24h = 0, baseSpecialization} = item;
  // A hook can't be skipped, so 0 is looked up where there is no speciality, and the text below
  // then ignores the result. Taking the first name inside the selector yields a string, which is
  // compared by value, so a new list of names alone doesn't redraw the card.
  const spec = useAppSelector(state => selectors.specNames(state, [baseSpecialization ?? 0])[0] ?? '');
  // Shared by the picture and the area around it, so both lead to the same profile.
  const openProfile = () => navigationRef.navigate('UserInfoScreen', {id});
  return (
    <ShadowContainer softShadow style={[getStyle(styles.card), style]}>
      {/* The picture is what a screen reader or the keyboard reaches. */}
      <Pressable accessible={false} tabIndex={-1} onPress={openProfile} style={getStyle(styles.person)}>
        <UserAvatar userId={id} userPic={avatar} nickname={nickname} size={48} onPress={openProfile} />
        <View style={getStyle(styles.facts)}>
          <UserTagsRow data={item} />
          <View style={getStyle(styles.columns)}>
            <View style={{flexShrink: 1}}>
              <QVText numberOfLines={1} style={getStyle(styles.label)}>
                {lang('selvar.followers')}
              </QVText>
              <QVText numberOfLines={1} style={getStyle(styles.label)}>
                {lang('user.spec')}
              </QVText>
            </View>
            {/* Figures stand beside their labels in Arabic, too. */}
            <View style={{flex: 1, alignItems: 'flex-start'}}>
              <QVText numberOfLines={1} style={getStyle(styles.value)}>
                {utils.abbreviateNumber({num: selvarNumFollowers})}
                {selvarNumFollowers24h > 0 ? (
                  <QVText style={{color: getColor('qvGreen')}}>
                    {` + ${utils.abbreviateNumber({num: selvarNumFollowers24h})}`}
                  </QVText>
                ) : null}
              </QVText>
              <QVText numberOfLines={1} style={getStyle(styles.value)}>
                {baseSpecialization ? spec : lang('user.noDataGiven')}
              </QVText>
            </View>
          </View>
        </View>
      </Pressable>
      <SelvarFollowButton id={id} nickname={nickname} />
    </ShadowContainer>
  );
}, isEqual);

/**
 * Labels and values stand in two separate columns. They line up only because both take the same
 * line height from here and are held to one line each.
 */
const small = {fontSize: 9, lineHeight: 12, fontFamily: font(400)} as const;

/**
 * The person's area stretches to the card's full height, although the card centres its children,
 * so that a tap above or below the texts counts, too. It also takes the width that the follow
 * button leaves.
 */
const styles = styleTable({
  card: {
    minHeight: 80,
    paddingEnd: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  person: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingStart: 12,
    paddingEnd: 8,
    paddingVertical: 8,
  },
  facts: {flex: 1, gap: 4},
  columns: {flexDirection: 'row', gap: 8},
  label: {...small, color: 'dark_white'},
  value: {...small, color: 'medium_light'},
});
