import {useEffect, useRef} from 'react';
import {newsCustomFeedRequestAction, newsCustomFeedSuccessAction} from '#/store/slices/news';
import {store} from '#/store/store';

function renewFeed(hasChanged: boolean) {
  const {sources_picked} = store.getState().app;
  if (!sources_picked.length) store.dispatch(newsCustomFeedSuccessAction({}));
  else if (hasChanged) store.dispatch(newsCustomFeedRequestAction({sources_picked, page: 1}));
}

/** Loads the personal feed anew when the screen closes after its picks were touched; returns what notes that. */
export function useFeedRenewal() {
  const hasChanged = useRef(false);
  useEffect(() => () => renewFeed(hasChanged.current), []);
  return () => void (hasChanged.current = true);
}
