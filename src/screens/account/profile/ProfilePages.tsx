/*
 * Maps the key of each profile page to the component that draws it, and defines the plain page
 * with personal information.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {CommentsByUser} from './CommentsByUser';
import {SelvarPostsByUser} from './SelvarPostsByUser';
import {UserProfile} from './UserProfile';
import {UserServicesList} from './UserServicesList';
import {useShownProfile} from './useProfile';

/**
 * Takes no props: like the pages for comments and posts, it reads the profile from
 * `useShownProfile`.
 */
function PersonalInfo() {
  const {data, isSelf, toServices} = useShownProfile();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <UserProfile data={data} isSelf={isSelf} toServices={toServices} />
    </ScrollView>
  );
}

/**
 * The values are components, not elements, so nothing is created until a page is rendered.
 */
export const pageViews = {
  services: UserServicesList,
  info: PersonalInfo,
  comments: CommentsByUser,
  posts: SelvarPostsByUser,
};

const styles = StyleSheet.create({
  page: {paddingTop: 8, paddingHorizontal: 16, paddingBottom: 32},
});
