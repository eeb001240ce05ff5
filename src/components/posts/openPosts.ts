import {navigationRef} from '#/platform/exchange/navigation';
import type {RouteParams} from '#/types/navigation';

type Params = RouteParams['SelvarPostsScreen'];

/** Opens the posts of the day, of a hashtag or of a coin, in the list that is open already if there is one. */
export const openPosts = (type: Params['type'], item?: Params['item']) =>
  navigationRef.navigate('SelvarPostsScreen', {type, item}, {pop: true});
