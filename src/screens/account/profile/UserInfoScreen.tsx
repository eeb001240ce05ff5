/*
 * Shows a user's public profile as swipeable pages under a header, with dialogs for blocking the
 * user and for requesting a service. useProfile yields the record for the id in the route, and the
 * screen spreads it, together with two callbacks of its own, into ProfileContext for the pages.
 * Tab strip and pager are tied by the ref that turns pages, the shared position, and onPageChange,
 * which writes turnedTo. Both dialogs hang at screen level, outside the pages, and open through
 * ifSignedIn.
 */
import {useRef, useState} from 'react';
import {useSharedValue} from 'react-native-reanimated';
import {QuestionModal} from '#/components/frames/QuestionModal';
import {Header} from '#/components/header/Header';
import {FadeLine} from '#/components/layout/FadeLine';
import {ifSignedIn} from '#/components/ifSignedIn';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {Pager, type PagerHandle} from '#/components/paging/Pager';
import {ScrollableCategories} from '#/components/paging/ScrollableCategories';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useHasUserLeft} from '#/store/hooks/useHasUserLeft';
import {selectors} from '#/store/selectors';
import {selvarDoBlacklistRequestAction} from '#/store/slices/selvar';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {pageViews} from './ProfilePages';
import {profilePages, reportNames, withCount} from './profileTabs';
import {ProfileContext, useProfile} from './useProfile';
import {UserServiceRequestModal} from './UserServiceRequestModal';

/** What everybody can see of a user. */
export function UserInfoScreen({navigation, route}: ScreenProps<'UserInfoScreen'>) {
  const {id, from = ''} = route.params;
  const {getColor, lang} = useApp();
  const dispatch = useAppDispatch();
  const profile = useProfile(id);
  const {data, commentKind, comments, isWaiting, hasFailed, isSelf, requestData} = profile;
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const isBlocked = useAppSelector(state => selectors.isBlocked(state, id));
  const hasPosts = useAppSelector(selectors.selvarEnabled);
  const [isAsking, setAsking] = useState(false);
  const [isRequesting, setRequesting] = useState(false);
  // Setting state while rendering makes React drop this pass and start again before painting, so
  // an open dialog does not outlast the session. The hook must be true for a single pass: a
  // lasting true would repeat the render until React throws.
  if (useHasUserLeft()) {
    setAsking(false);
    setRequesting(false);
  }

  // The pages stay as they are while the screen is open.
  const [pages] = useState(() => profilePages(Boolean(utils.userServicesEnabled())));
  // 1 with the services page in front, 0 without it, so the screen opens on the personal page
  // either way.
  const firstPage = pages.indexOf('info');
  // Null keeps "not turned yet" apart from page 0: the strip then falls back to firstPage, and the
  // screen report carries an empty Tab.
  const [turnedTo, setTurnedTo] = useState<number | null>(null);
  const pager = useRef<PagerHandle>(null);
  const position = useSharedValue(firstPage);
  const renderPage = (index: number) => {
    const Page = pageViews[pages[index]!];
    return <Page />;
  };

  const Account = data?.nickname ?? '';
  useScreenView({
    Tab: turnedTo === null ? '' : reportNames[pages[turnedTo]!],
    Name: 'User Profile',
    SelvarEnabled: hasPosts,
    From: from,
    Account,
  });

  // For news the total comes with the profile record, for the other kinds from the loaded list.
  // While it is undefined, withCount counts it as 0 and leaves the label bare; 12 gives "label
  // (12)".
  const commentCount = commentKind === 'news' ? data?.commentsCount : comments.list?.total;
  const labels = {
    services: '$',
    info: lang('user.personalInfo'),
    comments: withCount(lang('comments'), commentCount),
    posts: withCount(lang('selvar.posts'), hasPosts ? data?.selvarNumPosts : 0),
  };
  const onRequestService = () => ifSignedIn(() => setRequesting(true));
  const askToBlock = () => ifSignedIn(() => setAsking(true));
  // Both the request and the report read isBlocked from the same render, so a store change caused
  // by the dispatch cannot turn "Block" into "Remove" in the report. -1 lifts the block, 1 sets
  // it.
  const onBlockUser = () => {
    setAsking(false);
    if (!data) return;
    dispatch(selvarDoBlacklistRequestAction({author: data, action: isBlocked ? -1 : 1, author_id: id}));
    utils.eventReporter({
      analyticsEvent: 'BlacklistAction',
      data: {Language: utils.getLang(), Action: isBlocked ? 'Remove' : 'Block', Account},
    });
  };

  // The order decides what wins: a failure hides even a record that is already there, and a record
  // is shown even offline. With neither, a connected reader gets null here, as the loader below
  // covers the wait.
  const content = () => {
    if (hasFailed) return <NoInternet onReload={requestData} />;
    if (data)
      return (
        <ProfileContext
          value={{...profile, data, toServices: () => pager.current?.goToPage(0), onRequestService}}
        >
          <ScrollableCategories
            tabs={pages.map(page => labels[page])}
            labels={pages.map(page => (page === 'services' ? lang('user.service.header') : labels[page]))}
            activeTab={turnedTo ?? firstPage}
            position={position}
            goToPage={index => pager.current?.goToPage(index)}
          />
          <FadeLine />
          <Pager
            ref={pager}
            keys={pages}
            renderPage={renderPage}
            initialPage={firstPage}
            position={position}
            onPageChange={setTurnedTo}
          />
        </ProfileContext>
      );
    return isConnected ? null : <NoInternet errorType="connection" />;
  };
  // The name goes into the question through a function because replace would read patterns such as
  // $& in a plain replacement string; a nickname may contain them.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header
        text={lang('user.userProfile')}
        onBack={navigation.goBack}
        onBlock={isSelf ? undefined : askToBlock}
        isBlockedUser={isBlocked}
      />
      {content()}
      {isWaiting && isConnected ? <BlockLoader type="user_info" /> : null}
      {data && isRequesting ? (
        <UserServiceRequestModal data={data} hideModal={() => setRequesting(false)} />
      ) : null}
      <QuestionModal
        visible={isAsking}
        text={lang(isBlocked ? 'user.unblockQ' : 'user.blockQ').replace('[username]', () => Account)}
        onOKpress={onBlockUser}
        hideModal={() => setAsking(false)}
      />
    </ScreenWrapper>
  );
}
