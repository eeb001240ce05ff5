/*
 * Shows a scrolling list of friends in a card whose height is worked out beforehand from their
 * number. Each row gives an avatar, a name and shortened points, with a stand-by for whatever is
 * missing. The height relies on the row style and the list padding, so these have to change
 * together.
 */
import {View} from 'react-native';
import {GameCard} from '#/components/game/GameCard';
import {GameText} from '#/components/game/GameText';
import {UserAvatar} from '#/components/people/UserAvatar';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import {useApp} from '#/components/useApp';
import {images} from '#/images/images';
import {FlashList} from '#/platform/drawing/flashList';
import {styleTable} from '#/theme/styleTable';
import type {FarmingInfo} from '#/types/farming';
import {utils} from '#/utils';

/**
 * Any field can be missing, so the row has to cope with a friend of whom nothing is known.
 */
type Friend = Partial<FarmingInfo['referrals'][number]>;

/**
 * Used both for the height of the card and for the row itself.
 */
const ROW = 64;
/** So many friends stand in the card without scrolling. */
const ALL_SHOWN = 4;
/**
 * The height of the card for five friends and more, however many there are.
 */
const HIGHEST = 350;

/** The friends who came with the user's invitation. From the fifth on they scroll. */
export function FriendsCard({friends}: {friends: Friend[]}) {
  const {getStyle} = useApp();
  // The 20 is the list's padding of 10 above and below. Three friends give 3 * 64 + 20 = 212, four
  // give 276, and five switch to 350.
  const height = friends.length > ALL_SHOWN ? HIGHEST : friends.length * ROW + 20;
  return (
    <GameCard enters={0} style={{height}}>
      <FlashList
        data={friends}
        renderItem={({item}) => <FriendRow friend={item} />}
        contentContainerStyle={getStyle(styles.list)}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        bounces={false}
        overScrollMode="never"
      />
    </GameCard>
  );
}

/**
 * An empty name counts as missing too and becomes a dash; a missing balance is shown as 0.
 */
function FriendRow({friend: {nickname, avatar, balance}}: {friend: Friend}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.row)}>
      <View style={getStyle(styles.frame)}>
        <UserAvatar userPic={avatar || ''} size={54} />
      </View>
      <GameText plain fits style={getStyle(styles.name)}>
        {nickname || '-'}
      </GameText>
      <View style={getStyle(styles.points)}>
        <QvBaseImage source={images.farming} width={32} height={32} />
        <GameText fits style={getStyle(styles.balance)}>
          {String(utils.abbreviateNumber({num: balance || 0, precision: 3}))}
        </GameText>
      </View>
    </View>
  );
}

const text = {fontSize: 24, lineHeight: 32, maxFontSize: 24} as const;

/**
 * The automatic margin after the name pushes the points to the far end of the row. They take at
 * most half of it, and a long name shrinks before it runs into them.
 */
const styles = styleTable({
  list: {paddingVertical: 10, paddingHorizontal: 16},
  row: {height: ROW, flexDirection: 'row', alignItems: 'center'},
  frame: {marginEnd: 12, borderWidth: 1, borderColor: 'white', borderRadius: 28},
  name: {...text, flexShrink: 1, marginEnd: 'auto'},
  points: {maxWidth: '50%', marginStart: 8, flexDirection: 'row', alignItems: 'center', gap: 6},
  balance: {...text, flexShrink: 1, color: 'farmingGreen'},
});
