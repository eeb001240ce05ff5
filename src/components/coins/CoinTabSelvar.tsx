import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {utils} from '#/utils';

/** The page with the posts about a coin. The list of posts isn't built yet: its name stands in its place. */
export function CoinTabSelvar() {
  const {lang} = useApp();
  const isSignedIn = useAppSelector(() => utils.loggedIn());
  const isOn = useAppSelector(() => utils.selvarEnabled());
  if (!isSignedIn) return <NoResults text={lang('selvar.postsAuth')} />;
  return <NoResults text={isOn ? 'SelvarPostList' : lang('common.comingSoon')} />;
}
