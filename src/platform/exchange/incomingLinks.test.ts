/*
 * Runs the link code against a mocked `Linking`, whose initial link the tests set and whose event
 * listener they call by hand. Each run collects the links that its own listener hears, so a link
 * followed twice shows up as two entries.
 */
import {Linking} from 'react-native';
import {reloadScripts} from '../device/restart';
import {onLink, reportLinkOfWindow} from './incomingLinks';

const link = 'quorvin://farming/?code=A';

jest.mock('expo', () => ({reloadAppAsync: async () => {}}));
const listen = jest.spyOn(Linking, 'addEventListener').mockReturnValue({remove: () => {}} as never);
const opening = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);

async function linksOfRun() {
  const links: string[] = [];
  const stop = onLink(each => links.push(each));
  // The initial link arrives through promises, so the run gets a moment to report it.
  await new Promise(resolve => setTimeout(resolve, 20));
  return {links, stop};
}

test('the link that opened the app is followed once, also when the scripts start anew', async () => {
  expect((await linksOfRun()).links).toEqual([link]);
  await reloadScripts();
  // The system still names the same link here; only the restart keeps it from being followed
  // again.
  expect((await linksOfRun()).links).toEqual([]);
  // Tapped again after the app was closed.
  expect((await linksOfRun()).links).toEqual([link]);
});

test('a link that opens a new window of the same run is followed once', async () => {
  opening.mockResolvedValue(null);
  const {links, stop} = await linksOfRun();
  await reportLinkOfWindow();
  expect(links).toEqual([]);

  opening.mockResolvedValue(link);
  await reportLinkOfWindow();
  expect(links).toEqual([link]);

  // Android had kept the window's place, and also hands the link to the run.
  const [, tell] = listen.mock.lastCall as unknown as [string, (event: {url: string}) => void];
  // The event reports the link at once and notes it with its time. The call that follows finds the
  // same link within 5000 milliseconds and skips it, so the list grows from one entry to two, not
  // three.
  tell({url: link});
  await reportLinkOfWindow();
  expect(links).toEqual([link, link]);
  stop();
  await reportLinkOfWindow();
  expect(links).toEqual([link, link]);
});
