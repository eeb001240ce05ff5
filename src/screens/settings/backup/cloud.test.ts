/*
 * Runs both cloud clients through access, upload, listing, download and removal against a
 * development server. Requests go through a replaced fetch, and the user's part on the access page
 * is played by mocks that read the page's links. The tests of one service build on each other:
 * access is refused first, then granted, and the later tests use that grant.
 */
import {waitFor} from '@testing-library/react-native';
import {askForAccess} from '#/platform/exchange/askForAccess';
import {openOutside} from '#/platform/exchange/inAppBrowser';
import {onLaterLink} from '#/platform/exchange/incomingLinks';
import {secureStore} from '#/platform/storage/secureStore';
import {withServer} from '#/workers/forTests';
import {callCloud} from './cloud';
import {dropbox} from './dropbox';
import {googleDrive} from './googleDrive';

jest.mock('#/platform/exchange/askForAccess');
jest.mock('#/platform/exchange/inAppBrowser');
jest.mock('#/platform/exchange/incomingLinks');

const server = withServer();
const backup = [{id: 'a', main: true, name: 'Mine €', createdAt: 1, updatedAt: 2, folio_coins: {}}];
let isOnline = true;
// Both services are played by the development server.
const ask = globalThis.fetch;
// The flag is read at each request, so a test can cut the connection halfway. Offline, the address
// is swapped for one that isn't expected to answer, which makes fetch itself fail.
globalThis.fetch = (address, request) => {
  const place = isOnline ? server.served.urls.main : 'http://localhost:1/';
  return ask(String(address).replace('http://localhost:4100/', place), request);
};

/**
 * Stands in for the links that reach the running app. Each listener gets back a function that
 * removes it, so a client that stops listening is really no longer told.
 */
const listeners = new Set<(link: string) => void>();
jest.mocked(onLaterLink).mockImplementation(listener => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
});
const follow = (link: string) => listeners.forEach(tell => tell(link));

/** The link under a button of the service's page. */
async function linkOf(label: 'Allow' | 'Refuse', address: string) {
  const {text: page} = await callCloud(address, {method: 'GET'});
  // The address stands in HTML, where & is written as an entity; left so, its parameters would be
  // misread. A page without the label makes this throw.
  return new RegExp(`href="([^"]+)">${label}`).exec(page)![1].replaceAll('&amp;', '&');
}

/** What the user presses on that page; without anything it is closed. */
function pressing(label?: 'Allow' | 'Refuse') {
  // Access can come back in two ways: askForAccess returns the link, or null when closed, while
  // openOutside returns nothing and the link arrives through the listeners. Both are set, so the
  // same test serves either client.
  jest.mocked(askForAccess).mockImplementation(async address => (label ? linkOf(label, address) : null));
  jest
    .mocked(openOutside)
    .mockImplementation(async address => void (label && follow(await linkOf(label, address))));
}

describe.each([
  ['Dropbox', dropbox, '/delete_batch'],
  ['Google Drive', googleDrive, '/drive/v3/files/drive'],
])('%s', (_, client, deletion) => {
  const [failureCallback, successCallback, switchOff] = [jest.fn(), jest.fn(), jest.fn()];
  const connect = () => client.auth({failureCallback, successCallback});
  // This clears the recorded calls but keeps the implementations, which the link listener above
  // needs, as it is set just once.
  beforeEach(() => jest.clearAllMocks());

  test('without access nothing is listed, and the service is switched off', async () => {
    expect(await client.list(switchOff)).toBeNull();
    expect(switchOff).toHaveBeenCalledTimes(1);
  });

  // Closing the page counts neither as a failure nor as a success. The 'Allow' row has to stay
  // last, because the tests below need the access it leaves behind.
  test.each([
    [undefined, 0, 0],
    ['Refuse', 1, 0],
    ['Allow', 0, 1],
  ] as const)('pressing %s on its page', async (label, failures, successes) => {
    pressing(label);
    await connect();
    // The callbacks may come after auth has resolved, so the counts are awaited.
    await waitFor(() =>
      expect([failureCallback, successCallback].map(({mock}) => mock.calls.length)).toEqual([
        failures,
        successes,
      ]),
    );
  });

  test('keeps copies, whatever the device is called, and gives them back', async () => {
    expect(await client.list(switchOff)).toEqual([]);
    expect(await client.upload({backup, name: '2024-01-02T09:05:03&Brand'})).toBe(true);
    // Keeps the two uploads apart in time; the later one is expected first in the list.
    await new Promise(resolve => setTimeout(resolve, 5));
    expect(await client.upload({backup: [], name: '2025-01-02T09:05:03&Бренд SM/DS'})).toBe(true);
    const files = (await client.list(switchOff))!;
    // The Brand name has 25 characters, so a cut at 26 would still reveal something added to it.
    // The other name is compared up to its Cyrillic word, short of the slash.
    expect(files.map(({name}) => name.slice(0, 26))).toEqual([
      expect.stringMatching(/^2025-01-02T09:05:03&Бренд/),
      '2024-01-02T09:05:03&Brand',
    ]);
    expect(JSON.parse((await client.download(files[1].id))!)).toEqual(backup);

    // The next deletion gets a server error. It must be reported as false and leave the copy in
    // place, so that the following call can remove both.
    server.served.next({path: deletion, status: 500});
    expect(await client.remove([files[1]])).toBe(false);
    expect(await client.remove(files)).toBe(true);
    expect(await client.list(switchOff)).toEqual([]);
    expect(await client.download(files[0].id)).toBeNull();
    expect(switchOff).not.toHaveBeenCalled();
  });

  // A lost connection isn't lost access: the calls give null or false, but switchOff must not run.
  test('without a connection it fails, and stays on', async () => {
    isOnline = false;
    expect(await client.list(switchOff)).toBeNull();
    expect(await client.upload({backup, name: 'a'})).toBe(false);
    expect(await client.remove([{id: 'a', name: 'a'}])).toBe(false);
    isOnline = true;
    expect(switchOff).not.toHaveBeenCalled();
  });

  test('a token that can’t be read at the moment doesn’t switch it off', async () => {
    // By then a token in memory has ended.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * 3600_000);
    // Just the next read fails. With the clock two hours ahead the client has to turn to the
    // store, and an error there must not be taken for a missing token.
    jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('The store is locked'));
    expect(await client.list(switchOff)).toBeNull();
    clock.mockRestore();
    expect(switchOff).not.toHaveBeenCalled();
  });
});

test('Dropbox waits for the way back from the page that was opened last', async () => {
  const [failureCallback, successCallback] = [jest.fn(), jest.fn()];
  // Opens the page without answering it and returns its 'Allow' link, so the test can choose when
  // that link is followed.
  const open = async () => {
    let address = '';
    jest.mocked(openOutside).mockImplementation(async opened => void (address = opened));
    await dropbox.auth({failureCallback, successCallback});
    return linkOf('Allow', address);
  };
  // This page's link is dropped on purpose: the next open replaces the attempt.
  await open();
  const link = await open();
  // A link that doesn't belong to the attempt is ignored, and the right one counts once although
  // it is followed twice.
  follow('quorvin://farming/?code=A');
  follow(link);
  follow(link);
  await waitFor(() => expect(successCallback).toHaveBeenCalledTimes(1));

  const unproven = await open();
  const asked = server.asked('/oauth2/token').length;
  // From here on the store finds nothing, so this part has to stay at the end of the test. Without
  // the stored value the client must fail before it asks for a token, which the unchanged number
  // of requests shows.
  jest.spyOn(secureStore, 'getItem').mockResolvedValue(null);
  follow(unproven);
  await waitFor(() => expect(failureCallback.mock.calls).toEqual([['No hashes']]));
  expect(server.asked('/oauth2/token')).toHaveLength(asked);
  expect(successCallback).toHaveBeenCalledTimes(1);
});
