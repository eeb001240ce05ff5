/*
 * Lays out the personal page as one card of blocks, top to bottom, from a single profile record.
 * UserProfile decides which blocks appear, by the reader's session, the enabled features and what
 * the record holds, and hands each child just the data it draws. Optional blocks vanish when they
 * have nothing to show, while the date, the specializations, the networks and the description stay
 * and say that nothing was given. Block supplies padding, title and dividing line, and Value the
 * text or its substitute.
 */
import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {UserAvatar} from '#/components/people/UserAvatar';
import {UserRating} from '#/components/people/UserRating';
import {QVText} from '#/components/text/QVText';
import {writtenLike} from '#/components/text/writtenLike';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {PublicUserProfile} from '#/types/comments';
import {utils} from '#/utils';
import {UserProfileFollowers} from './UserProfileFollowers';
import {UserProfileNetworks} from './UserProfileNetworks';
import {UserProfileReactions} from './UserProfileReactions';
import {UserProfileServices} from './UserProfileServices';
import {UserProfileTags} from './UserProfileTags';
import {UserProfileTrust} from './UserProfileTrust';

type Props = {data: PublicUserProfile; isSelf: boolean; toServices: () => void};

/** Everything that a user tells about himself, and that others have made of him. */
export function UserProfile({data, isSelf, toServices}: Props) {
  const {getStyle, lang} = useApp();
  // Whose marks a record holds is known when it comes: the blocks for signed-in readers come and go with it.
  const isReaderSignedIn = useAppSelector(selectors.isSignedIn);
  // The session flag is frozen together with the record it came with. If the reader signs out
  // while a record is shown, isReaderSignedIn turns false but known.isSignedIn stays true until
  // another record arrives, so the blocks do not jump in between.
  const [known, setKnown] = useState({data, isSignedIn: isReaderSignedIn});
  // Records are compared by reference, so a new one must be a new object to be noticed. The update
  // happens during render and settles after one extra pass, since known.data then equals data; the
  // pass with the old flag is never painted.
  if (known.data !== data) setKnown({data, isSignedIn: isReaderSignedIn});
  const {isSignedIn} = known;
  const hasPosts = useAppSelector(selectors.selvarEnabled);
  const hasServices = useAppSelector(selectors.userServicesEnabled);
  const {id, nickname, image, favoriteCoin, rating, service, socialLink, about} = data;
  // These counts may be 0 or undefined, and both mean "nothing". On one's own profile 0 followers
  // and 0 followed hide the followers block, while 3 and 0 show it.
  const {selvarNumPosts, selvarNumFollowers, selvarNumFollowing} = data;
  // An empty object stands in for a missing summary so that Object.values can run. A summary of
  // zeros, such as {like: 0}, hides the block just as a missing one does.
  const reactionCount = data.reactionCount ?? {};
  const tickers = data.selvarTopPostTickers ?? [];
  // Without followers there is still the button to be the first; one's own profile has none.
  const showsFollowers = hasPosts && isSignedIn && (!isSelf || selvarNumFollowers || selvarNumFollowing);
  // The conditions end in "? … : null" rather than a bare && because several of them can evaluate
  // to the number 0, which React Native would try to render as text directly inside a View and
  // fail.
  return (
    <ShadowContainer softShadow style={getStyle(styles.card)}>
      <View style={[getStyle(styles.block), getStyle(styles.person)]}>
        <UserAvatar
          userId={id}
          userPic={image}
          nickname={nickname}
          coinName={favoriteCoin?.symbol}
          favoriteCoinImage={favoriteCoin?.image}
        />
        <QVText plain style={getStyle(styles.name)}>
          {nickname}
        </QVText>
        <UserRating withDescription rating={rating} />
      </View>
      <Block title={lang('user.registeredSince')}>
        <Value text={data.createdAt ? utils.longDay(data.createdAt) : ''} />
      </Block>
      {showsFollowers ? (
        <Block>
          <UserProfileFollowers data={data} />
        </Block>
      ) : null}
      {isSignedIn && selvarNumPosts && !isSelf ? (
        <Block>
          <UserProfileTrust data={data} />
        </Block>
      ) : null}
      {Object.values(reactionCount).some(Boolean) ? (
        <Block title={lang('user.receivedReactions')}>
          <UserProfileReactions data={reactionCount} />
        </Block>
      ) : null}
      <Specializations data={data} />
      {service?.name && hasServices ? (
        <Block>
          <UserProfileServices data={service} onPress={toServices} />
        </Block>
      ) : null}
      {selvarNumPosts && hasPosts && tickers.length ? (
        <Block title={lang('selvar.frequentTickers')}>
          <UserProfileTags tickers={tickers} />
        </Block>
      ) : null}
      <Block title={lang('user.socialNetworks')}>
        {Object.values(socialLink ?? {}).some(Boolean) ? (
          <UserProfileNetworks links={socialLink!} />
        ) : (
          <Value />
        )}
      </Block>
      <Block isLast title={lang('user.aboutUser')}>
        <Value text={about} />
      </Block>
    </ShadowContainer>
  );
}

/** The fields of work. */
function Specializations({data: {specializations}}: Pick<Props, 'data'>) {
  const {lang} = useApp();
  // Joining inside the selector yields a string, which compares equal from one run to the next. A
  // freshly built array would count as a change at each store update and render the block again.
  const main = useAppSelector(state => selectors.specNames(state, [specializations?.base ?? 0]).join(', '));
  const secondary = useAppSelector(state =>
    selectors.specNames(state, specializations?.additional).join(', '),
  );
  // With no names at all, one block under the general title says so. With only one of the two,
  // both blocks appear and the empty one shows the substitute text.
  if (!main && !secondary)
    return (
      <Block title={lang('user.spec')}>
        <Value />
      </Block>
    );
  // isOpen makes the pair read as one block: the first loses its line and its bottom padding,
  // leaving the 12 of the second block's top padding between them instead of 12 + 12 and a line.
  return (
    <>
      <Block isOpen title={lang('user.spec.main')}>
        <Value text={main} />
      </Block>
      <Block title={lang('user.spec.secondary')}>
        <Value text={secondary} />
      </Block>
    </>
  );
}

type BlockProps = {
  /**
   * Left out where the child brings its own headings or labels.
   */
  title?: string;
  children: ReactNode;
  isLast?: boolean;
  /** No line parts it from the next one. */
  isOpen?: boolean;
};

/**
 * Later entries of the style array override earlier ones, so the exceptions must follow the base
 * style. isLast removes only the line and keeps the bottom padding; isOpen removes both.
 */
function Block({title, children, isLast, isOpen}: BlockProps) {
  const {getStyle} = useApp();
  return (
    <View
      style={[
        getStyle(styles.block),
        (isLast || isOpen) && {borderBottomWidth: 0},
        isOpen && {paddingBottom: 0},
      ]}
    >
      {title ? (
        <QVText numberOfLines={2} style={getStyle(styles.title)}>
          {title}
        </QVText>
      ) : null}
      {children}
    </View>
  );
}

/** What the user has told, or that there is nothing. */
function Value({text}: {text?: string}) {
  const {getStyle, lang} = useApp();
  // An empty string counts as missing too, hence || and not ??. The style is picked by the same
  // test, so the substitute text always comes in the muted style.
  return (
    <QVText plain style={[getStyle(text ? styles.value : styles.missing), writtenLike(text ?? '')]}>
      {text || lang('user.noDataGiven')}
    </QVText>
  );
}

const styles = styleTable({
  card: {paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'default_bg_dark'},
  block: {paddingVertical: 12, gap: 4, borderBottomWidth: 1, borderColor: 'separator'},
  person: {alignItems: 'center', gap: 8, paddingVertical: 16},
  name: {
    maxWidth: '100%',
    fontSize: 18,
    lineHeight: 24,
    fontFamily: font(600),
    color: 'dark_white',
    textAlign: 'center',
  },
  title: {fontSize: 12, lineHeight: 16, fontFamily: font(400), color: 'medium_light'},
  value: {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white'},
  missing: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'medium_light'},
});
