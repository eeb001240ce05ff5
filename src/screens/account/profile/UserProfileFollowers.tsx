/*
 * Draws up to two counters, each opening the list of people behind it, above a follow button. The
 * counts come straight from the profile record and are not kept here, so they change only with a
 * new record. Whether the block appears at all is decided in UserProfile.
 */
import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {SelvarFollowButton} from '#/components/posts/SelvarFollowButton';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PublicUserProfile} from '#/types/comments';
import {utils} from '#/utils';

/** How many follow the user, and whom the user follows, with a button to follow. */
export function UserProfileFollowers({data}: {data: PublicUserProfile}) {
  const {getStyle, lang} = useApp();
  const navigation = useNavigation();
  useSelvarStart();
  const {id, nickname, selvarNumFollowers, selvarNumFollowing} = data;
  // "as const" keeps each type a literal, so the navigation parameter is 'followers' or
  // 'following' and not just any string.
  const lists = [
    {type: 'followers', count: selvarNumFollowers, label: lang('selvar.followers')},
    {type: 'following', count: selvarNumFollowing, label: lang('selvar.subscriptions')},
  ] as const;
  // A count of 0 or undefined drops its column, and the other one is then centred alone. If both
  // are missing the whole row goes, as an empty View would still leave the gap of 12 above the
  // button.
  return (
    <View style={{gap: 12}}>
      {selvarNumFollowers || selvarNumFollowing ? (
        <View style={getStyle(styles.row)}>
          {lists.map(({type, count, label}) =>
            count ? (
              <DebouncedTouchable
                key={type}
                hitSlop={8}
                onPress={() => navigation.navigate('SelvarAuthorsScreen', {id, nickname, type})}
                style={getStyle(styles.column)}
              >
                <QVText style={getStyle(styles.count)}>{utils.abbreviateNumber({num: count})}</QVText>
                <QVText style={getStyle(styles.label)}>{label}</QVText>
              </DebouncedTouchable>
            ) : null,
          )}
        </View>
      ) : null}
      <SelvarFollowButton mode="text" id={id} nickname={nickname} />
    </View>
  );
}

const styles = styleTable({
  row: {flexDirection: 'row', justifyContent: 'center', gap: 32},
  column: {alignItems: 'center'},
  count: {fontSize: 16, lineHeight: 24, fontFamily: font(700), color: 'link'},
  label: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
});
