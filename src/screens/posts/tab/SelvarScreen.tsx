/*
 * Frames the posts platform: the header, the button for a new post, and below them either the
 * pages or the notice that nothing could be loaded. `useStartData` decides between the two and
 * also says when the skeleton covers the pages. Guests get the same screen, but put out of reach
 * and under a dark layer whose touch leads to the sign-in.
 */
import {StyleSheet, View} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {outOfReach} from '#/components/paging/outOfReach';
import {shownPostTab} from '#/components/posts/postTabs';
import {Button} from '#/components/touch/Button';
import {Pressable} from '#/components/touch/Pressable';
import {useApp} from '#/components/useApp';
import {useScreenView} from '#/components/useScreenView';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {styleTable} from '#/theme/styleTable';
import {hex2rgba} from '#/theme/theme';
import type {ScreenProps, SelvarSearchForm} from '#/types/navigation';
import {categories, MY} from './postPages';
import {PostsView} from './PostsView';
import {useStartData} from './useStartData';

/** The posts platform: bookmarks, the picture of the day, the own feed and all posts side by side. */
export function SelvarScreen({navigation}: ScreenProps<'Selvar'>) {
  const {getColor, getStyle, lang} = useApp();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  const shown = useAppSelector(({app}) => shownPostTab(app));
  // One non-empty list of ids is enough: `{authors: [], hashtags: [5]}` gives true. With no lists
  // at all `some` gives false.
  const followsAny = useAppSelector(({selvar}) =>
    Object.values(selvar.user_subscriptions).some(ids => ids.length > 0),
  );
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  // `hasFailed` is true only while no start data are held, so a failed renewal leaves the pages
  // mounted with what they have. `request` takes a flag for a pull, which keeps the skeleton away.
  // The reload button therefore calls it through a wrapper without arguments, or a press event
  // could be taken for that flag.
  const start = useStartData();
  useScreenView({Name: 'Selvar', Category: categories[shown] ?? ''});

  // Without a type the search opens with `type` undefined. The header's handlers wrap this
  // function so that nothing they are called with ends up as the type.
  const search = (type?: SelvarSearchForm) => navigation.navigate('SelvarSearchScreen', {type});
  // A plain touch calls this when the finger goes down and again on release. `navigate` does not
  // stack a second copy of a screen that is already in front, which `push` would do.
  const signIn = () => navigation.navigate('AuthScreen');
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <View {...(isSignedIn ? null : outOfReach)} style={{flex: 1}}>
        <Header
          isRoot
          userProfile
          headerCentered={false}
          style={{paddingStart: 16}}
          text={lang('selvar.title')}
          onSearch={() => search()}
          onMySelvar={shown === MY ? () => search('personal') : undefined}
          hasPickedSources={followsAny}
          onAuthors={() => search('top_authors')}
        />
        <Button
          text={lang('selvar.addPost')}
          onPress={() => navigation.navigate('SelvarPostSettingsScreen')}
          style={getStyle(styles.add)}
        >
          <Icon name="add_post" size={24} color={getColor('qvDark')} style={{marginEnd: 4}} />
        </Button>
        {start.hasFailed ? (
          <NoInternet errorType={isConnected ? undefined : 'connection'} onReload={() => start.request()} />
        ) : (
          <PostsView requestStart={start.request} />
        )}
        {start.isLoading ? <BlockLoader type="selvar_main" /> : null}
      </View>
      {isSignedIn ? null : (
        <Pressable
          aria-label={lang('user.signIn')}
          // Any touch leads there, also one that becomes a swipe; a screen reader only presses.
          onPressIn={signIn}
          onPress={signIn}
          style={[StyleSheet.absoluteFill, shroud]}
        />
      )}
    </ScreenWrapper>
  );
}

/** Above everything, the skeleton as well. */
const shroud = {zIndex: 1000, backgroundColor: hex2rgba('#000', 50)};

const styles = styleTable({
  add: {width: 'auto', marginHorizontal: 16, marginBottom: 24},
});
