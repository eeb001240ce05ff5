/*
 * Shows the people around one user with a search bar below them. `usePeople` holds the rows, the
 * search text and the loading state, and the list and the bar both draw on it, so a search changes
 * the same rows that scrolling extends.
 */
import {Header} from '#/components/header/Header';
import {SearchBar} from '#/components/input/SearchBar';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {SelvarBasicList} from '#/components/posts/SelvarBasicList';
import {useSelvarStart} from '#/components/posts/useSelvarStart';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {utils} from '#/utils';
import {followOrNot} from '../followOrNot';
import {usePeople} from './usePeople';

/**
 * `type` chooses both the title and what `usePeople` loads for this `id`; the nickname is only
 * shown in the header.
 */
type Props = {type: 'followers' | 'following'; id: number; nickname: string; onBack: () => void};

/**
 * `as const` keeps the values as exact text keys instead of plain strings.
 */
const titles = {followers: 'selvar.followers', following: 'selvar.subscriptions'} as const;

/** A user's followers, or whom he follows; a tap follows one of them. */
export function PeopleOfUser({type, id, nickname, onBack}: Props) {
  const {getColor, lang} = useApp();
  const people = usePeople(type, id);
  useSelvarStart();
  // Whom the reader follows, not the user whose list this is; the list gets it as `picked`.
  const followed = useAppSelector(({selvar}) => selvar.user_subscriptions.authors);
  // A retry is handed over only after a failure.
  return (
    <ScreenWrapper
      keyboardVerticalOffset={utils.getKeyboardVOffset()}
      behavior="padding"
      style={{flex: 1, backgroundColor: getColor('contentBackground')}}
    >
      <Header text={`${lang(titles[type])} ${nickname}`} onBack={onBack} />
      <SelvarBasicList
        type="authors"
        data={people.rows}
        picked={followed}
        fetching={people.isLoading}
        onRetry={people.hasFailed ? people.retry : undefined}
        onLoadMore={people.loadMore}
        onPressItem={followOrNot.authors}
      />
      <SearchBar
        autoFocus
        value={people.text}
        tooltip={lang('selvar.searchAuthors')}
        onInput={({data}) => people.type(data)}
        onSearch={people.search}
        searchFetching={people.isLoading}
        hasResults={people.rows.length > 0}
      />
    </ScreenWrapper>
  );
}
