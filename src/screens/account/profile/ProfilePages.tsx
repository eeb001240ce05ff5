import {ScrollView, StyleSheet} from 'react-native';
import {NoResults} from '#/components/loaders/NoResults';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks';
import {selectors} from '#/store/selectors';
import {CommentsByUser} from './CommentsByUser';
import {UserProfile} from './UserProfile';
import {UserServicesList} from './UserServicesList';
import {useShownProfile} from './useProfile';

function PersonalInfo() {
  const {data, isSelf, toServices} = useShownProfile();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <UserProfile data={data} isSelf={isSelf} toServices={toServices} />
    </ScrollView>
  );
}

/** The page for the user's posts, which come with the posts platform. */
function SelvarPostsByUser() {
  const {lang} = useApp();
  const isSignedIn = useAppSelector(selectors.isSignedIn);
  return <NoResults text={lang(isSignedIn ? 'common.comingSoon' : 'selvar.postsAuth')} />;
}

export const pageViews = {
  services: UserServicesList,
  info: PersonalInfo,
  comments: CommentsByUser,
  posts: SelvarPostsByUser,
};

const styles = StyleSheet.create({
  page: {paddingTop: 8, paddingHorizontal: 16, paddingBottom: 32},
});
