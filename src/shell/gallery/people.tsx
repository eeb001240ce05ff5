/*
 * Renders sample users and ratings through the tag row and the rating display, for looking at
 * their states side by side. On mount it also writes into the shared store, so those changes stay
 * after the component is gone.
 */
import {useEffect} from 'react';
import {UserRating} from '#/components/people/UserRating';
import {UserTagsRow} from '#/components/people/UserTagsRow';
import {appReducerSetParam} from '#/store/slices/app';
import {store} from '#/store/store';
import {Section} from './Section';

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 20"><circle cx="10" cy="10" r="9" fill="#EB8F00"/></svg>`;
/**
 * The drawing holds a # in its fill colour, which would end the data part of the URI if it weren't
 * encoded.
 */
const icon = `data:image/svg+xml,${encodeURIComponent(drawing)}`;

const ada = {
  nickname: 'Ada',
  rating: 40,
  serviceAvailable: true,
  mainReaction: {reactionCode: 'wow', value: 7},
};
const states = {
  usual: ada,
  banned: {...ada, blocked: true},
  deleted: {nickname: 'Boris', rating: 3, deleted: true},
  long: {...ada, nickname: 'Somebody with quite a long name for a nickname', rating: 80},
};

export function People() {
  useEffect(() => {
    const {init_response_data} = store.getState().app;
    // The spread keeps the other start-up fields; the code 'wow' is the one in Ada's mainReaction,
    // which ties her reaction to this icon.
    const value = {...init_response_data, commentReactions: [{code: 'wow', icon}]};
    store.dispatch(appReducerSetParam({key: 'init_response_data', value}));
    store.dispatch(appReducerSetParam({key: 'services_enabled', value: true}));
  }, []);
  return (
    <>
      {Object.entries(states).map(([name, user]) => (
        <Section key={name} title={name}>
          <UserTagsRow data={user} />
          <UserTagsRow listItem bottomTags data={user} />
        </Section>
      ))}
      <Section title="Activity">
        {[0.5, 1, 33, 65].map(rating => (
          <UserRating key={rating} withDescription rating={rating} />
        ))}
      </Section>
    </>
  );
}
