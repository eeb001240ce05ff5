import {navigationRef} from '#/platform/exchange/navigation';
import type {RouteParams} from '#/types/navigation';

/** Opens a post, in the reader that is open already if there is one. */
export const openPost = (item: RouteParams['SelvarReadPostScreen']['item'], toComments?: boolean) =>
  navigationRef.navigate('SelvarReadPostScreen', {item, toComments}, {pop: true});
