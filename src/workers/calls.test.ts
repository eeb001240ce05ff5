/*
 * Checks method, address and body of requests whose sagas do little more than pass an action on.
 * Each row of the table dispatches one action through the real store and looks at the last call
 * that the test server received. The last test covers the opposite: actions of a guest that must
 * end without any call.
 */
import type {Action} from 'redux';
import {appReducerSetParam} from '#/store/slices/app';
import * as common from '#/store/slices/common';
import * as farming from '#/store/slices/farming';
import * as memes from '#/store/slices/memes';
import * as news from '#/store/slices/news';
import * as polls from '#/store/slices/polls';
import {store} from '#/store/store';
import {endOf, withServer} from './forTests';

// What the requests that only hand on an answer say to the server.

const server = withServer();
// The rows expect this token in addresses and bodies, so it has to be in the store before the
// first one runs.
beforeAll(() => void store.dispatch(appReducerSetParam({key: 'device_token', value: 'device'})));

const deviceToken = 'device';
/**
 * Used both as input and as expectation: the feedback row wants these fields back unchanged, with
 * an empty file, a themeId of 1 and the token added.
 */
const form = {name: 'Ada', email: 'ada@example.com', message: 'Hello'};
const article_id = 12;

// A row holds the action, the method with the shortened address, and the fields wanted in the
// body. GET and DELETE carry the token in the address, so their rows have no third entry.
test.each<[Action, string, object?]>([
  [common.announcementRequestAction(), 'GET announcements/ios/mock-dev/?deviceToken=device'],
  [common.negativeRateRequestAction(''), 'POST feedback/negative/', {message: '', deviceToken}],
  [common.commonFeedbackRequestAction(form), 'POST feedback/', {...form, file: '', themeId: 1, deviceToken}],
  [common.commonNotifsSubRequestAction(), 'POST subscribes/', {timeStart: -1, timeFinish: -1, deviceToken}],
  [common.commonNotifsUnsubRequestAction(), 'DELETE subscribes/?deviceToken=device'],
  [news.newsShareRequestAction({article_id}), 'POST articles/12/sharing/', {deviceToken}],
  [
    news.newsSendStatRequestAction({article_id, time: 3000}),
    'POST articles/12/view/',
    {time: 3000, deviceToken},
  ],
  [
    news.newsInfolinkPressRequestAction({article_id, link_id: 3, action: 'view'}),
    'POST articles/12/advlink/3/view/',
  ],
  [
    news.newsSuggestRequestAction({name: 'Ada', email: 'a@b.c', link: 'x'}),
    'POST feedback/suggest-article/',
    {link: 'x'},
  ],
  [
    news.complaintSendRequestAction({articleId: 12, reason: 'Spam'}),
    'POST feedback/article/',
    {deviceToken, articleId: 12, reason: 'Spam'},
  ],
  [news.newsAdvertRequestAction({place_id: 7}), 'POST advertisings/click/7/', {deviceToken}],
  [polls.pollsSendStatsRequestAction({poll_id: 2}), 'POST surveys/2/click/', {platform: 'ios', deviceToken}],
  [memes.memesActionRequestAction({memeId: 4, action: 'sharing'}), 'POST memes/4/sharing/', {deviceToken}],
])('%j', async (action, call, body = {}) => {
  store.dispatch({type: 'ONLINE'});
  expect(await endOf(action)).toBe('accepted');
  // This is the call of the row's own action only because endOf has been awaited before.
  const asked = server.served.calls.at(-1)!;
  // Cutting the common prefix keeps the rows short; an address with another prefix stays whole and
  // fails the comparison.
  expect(`${asked.method} ${asked.url.replace('/m-api/v6/en/', '')}`).toBe(call);
  // Additional fields in the body are allowed. The row for a suggested article names link alone,
  // so name and email aren't checked there.
  expect(asked.body ?? {}).toMatchObject(body);
});

test('a guest plays no game: nothing is sent', async () => {
  // The number of calls is compared with this one, so calls of earlier tests don't matter.
  const before = server.served.calls.length;
  const callback = jest.fn();
  expect(await endOf(farming.farmingRequestAction({callback}))).toBe('refused');
  expect(await endOf(farming.farmingMissionsRequestAction({}))).toBe('refused');
  // The caller must hear of the refusal although no request was made, or it would wait for an
  // answer.
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ok: false}));
  expect(server.served.calls.length).toBe(before);
});
