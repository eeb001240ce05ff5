import {Linking} from 'react-native';
import {restartApp} from '../device/restart';
import {onLink} from './incomingLinks';

jest.mock('expo', () => ({reloadAppAsync: async () => {}}));
jest.spyOn(Linking, 'addEventListener').mockReturnValue({remove: () => {}} as never);
jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('quorvin://farming/?code=A');

async function linksOfRun() {
  const links: string[] = [];
  onLink(link => links.push(link));
  await new Promise(resolve => setTimeout(resolve, 20));
  return links;
}

test('the link that opened the app is followed once, also when the scripts start anew', async () => {
  expect(await linksOfRun()).toEqual(['quorvin://farming/?code=A']);
  await restartApp();
  expect(await linksOfRun()).toEqual([]);
  // Tapped again after the app was closed.
  expect(await linksOfRun()).toEqual(['quorvin://farming/?code=A']);
});
