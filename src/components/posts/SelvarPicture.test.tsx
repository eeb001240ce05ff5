/*
 * Checks which parts of the page appear for full data, partial data, a blocked author and a failed
 * request. Each case lays its changes over a complete set of data and then looks for four marker
 * texts, one for each part.
 */
import {screen} from '@testing-library/react-native';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {ApiPost, SelvarAuthor} from '#/types/selvar';
import {draw} from '../forTests';
import {SelvarPicture, type PictureData} from './SelvarPicture';

// The rest of the navigation library stays real; just the focus is fixed, so that the drawn parts
// count as being on the focused screen.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/**
 * The author card uses the longer nickname "Mona herself", so it can't be mistaken for the
 * author's name on the post.
 */
const author: SelvarAuthor = {id: 7, nickname: 'Mona'};
const post = {
  id: 1,
  title: 'A post',
  announcement: '',
  image: '',
  date: '15.06.2026 10:00:00',
  author,
  numComments: 0,
  reactions: {},
} as ApiPost;
/**
 * The odd capitals show the difference in treatment: a hashtag is capitalized to "#Mining", while
 * a ticker keeps its letters as "$bTc".
 */
const all: PictureData = {
  pod: [post],
  top_authors: [{...author, nickname: 'Mona herself'}],
  top_hashtags: [{id: 2, name: 'MINING'}],
  top_tickers: [{id: 3, symbol: 'bTc'}],
};

test.each([
  ['everything', {}, [], ['A post', 'Mona herself', '#Mining', '$bTc']],
  ['a blocked author, but none of his posts', {}, [7], ['Mona herself', '#Mining', '$bTc']],
  ['what there is', {pod: undefined, top_authors: [], top_tickers: []}, [], ['#Mining']],
  ['nothing older after a failure', {initError: true}, [], []],
])('the picture of the day shows %s', (_, {initError = false, ...data}: any, blocked, expected) => {
  // Set for each case, so the blocked author of one doesn't carry over to the next.
  store.dispatch(userReducerSetParam({key: 'user_blacklist', value: blocked}));
  const ask = {fetching: false, requestData: jest.fn(), onSearch: jest.fn()};
  draw(<SelvarPicture {...ask} initError={initError} data={{...all, ...data}} />);
  const texts = ['A post', 'Mona herself', '#Mining', '$bTc'];
  // Comparing the texts found with the whole list also proves that the others are absent.
  expect(texts.filter(text => screen.queryByText(text))).toEqual(expected);
});
