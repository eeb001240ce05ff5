import {newsAllSuccessAction} from '#/store/slices/news';
import {store} from '#/store/store';
import {utils} from '#/utils';
import {afterwards} from '../worker';

/** Places the cards of new polls and advertisements in the news, as soon as a request's success has brought them. */
export const placeCards = (reuse?: boolean) =>
  afterwards(() => {
    const {list_payload} = store.getState().news;
    if (Object.keys(list_payload).length)
      store.dispatch(newsAllSuccessAction(utils.injectAdsAndPolls(list_payload, reuse)));
  });
