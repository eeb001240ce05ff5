/*
 * Draws news cards and checks their texts, the press of a poll and how far a change in the store
 * redraws. The cases of the table share one path: a plain article is drawn first and then redrawn
 * with the props of the case, so a card that held on to its first look would fail.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {Profiler, type ComponentProps} from 'react';
import {draw} from '#/components/forTests';
import {reactionsByArticleSetAction} from '#/store/slices/interactions';
import {store} from '#/store/store';
import type {NewsItem} from '#/types/news';
import {NewsCard} from './NewsCard';
import {NewsCardLarge} from './NewsCardLarge';

/**
 * An hour before now, in whole seconds, while Date.now() counts milliseconds. The first case
 * expects it as '1 h', so a fixed time would fail later.
 */
const article: NewsItem = {
  id: 1,
  title: 'Bitcoin (BTC) rises',
  link: 'https://paper.example/1',
  publication: Math.floor(Date.now() / 1000) - 3600,
  source: 'paper.example',
  sourceId: 1,
  rubricId: 1,
};

type Props = Partial<ComponentProps<typeof NewsCard>>;

// A row holds the name, the props that differ, the texts that must be there and those that must
// not.
test.each<[string, Props, string[], string[]]>([
  ['an article', {}, ['Bitcoin (BTC) rises', 'paper.example', '1 h', 'React'], ['•• ', 'Sponsored']],
  ['hot news', {item: {...article, inMain: true}}, ['🔥 Bitcoin (BTC) rises'], []],
  ['without a source', {item: {...article, source: '', relatedCount: 3}}, ['1 h'], ['•', '+3 more']],
  ['with more like it', {item: {...article, relatedCount: 3}}, ['+3 more', '•'], []],
  ['an advertisement', {item: {...article, sponsored: true}}, ['Sponsored'], []],
  ['a searched word', {searchWord: '(btc)'}, ['(BTC)'], []],
  ['kept offline, with pictures', {isOffline: true}, [], ['Offline']],
  ['kept offline, without', {isOffline: true, noPictures: true}, ['Offline'], []],
  ['read from its file', {item: {...article, _offline: true}}, ['Offline'], []],
  ['without reactions', {noReactions: true}, [], ['React']],
])('%s', (_, props, shown, missing) => {
  // The title doesn't contain this search word, and the redraw drops it unless the case brings its
  // own.
  const {redraw} = draw(<NewsCard item={article} searchWord="none" />);
  // The card is drawn anew for whatever changes.
  redraw(<NewsCard item={article} {...props} />);
  // getAllByText allows several matches and throws on none; for absent texts queryByText is
  // needed, which gives null.
  for (const text of shown) expect(screen.getAllByText(text)).not.toEqual([]);
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

test('a poll offers to take part, and nothing else', () => {
  const poll = {id: 1, type: 'poll', title: 'Up or down?', image: '', placeId: '1'} as const;
  const onPress = jest.fn();
  draw(<NewsCardLarge item={poll} onPress={onPress} listBigCard />);
  expect(screen.getByText('Up or down?')).toBeTruthy();
  expect(screen.queryByText('React')).toBeNull();
  // Presses the first button in the tree; the handler must get the poll.
  fireEvent.press(screen.getAllByRole('button')[0]);
  expect(onPress).toHaveBeenCalledWith(poll);
});

test('a reaction draws only the card of its article', () => {
  const drawn: string[] = [];
  draw(
    <>
      {[1, 2].map(id => (
        <Profiler key={id} id={`card ${id}`} onRender={name => void drawn.push(name)}>
          <NewsCard item={{...article, id}} />
        </Profiler>
      ))}
    </>,
  );
  // Forgets the first draw, which reported both cards, so that only draws caused by the reaction
  // count.
  drawn.length = 0;
  act(() => void store.dispatch(reactionsByArticleSetAction({values: {2: {like: 4}}})));
  // A set, since one card may draw more than once.
  expect(new Set(drawn)).toEqual(new Set(['card 2']));
});
