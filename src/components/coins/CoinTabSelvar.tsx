import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';

/** The page for the posts about a coin, which come with the posts platform. */
export function CoinTabSelvar() {
  const {lang} = useApp();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  return <NoResults text={lang(isSignedIn ? 'common.comingSoon' : 'selvar.postsAuth')} />;
}
