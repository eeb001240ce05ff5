/*
 * Plays events of an embedded page and an export from the debug screen, and expects the requests
 * that the app makes of the system in return.
 */
import {phoneVisit} from './phoneVisit';

phoneVisit('a page of the app stays where it is, and its links open outside', async phone => {
  const {open, see, ask, tellOfPage, device} = phone;
  await see('Bitcoin');
  await open('PolicyScreen', {type: 'about', header: 'About us'});
  await tellOfPage('topShouldStartLoadWithRequest', {
    url: 'https://elsewhere.test/',
    lockIdentifier: 1,
    // Android tells no more.
    ...(device.platform === 'ios' && {isTopFrame: true, navigationType: 'other'}),
  });
  await ask('keep the page');
  await tellOfPage('topMessage', {data: '{"event":"link","data":"mailto:ada@example.com"}'});
  await ask('open mailto:ada@example.com');
});

phoneVisit('what is shared lies where other apps can read it', async ({see, open, press, ask}) => {
  await see('Bitcoin');
  await open('DebugScreen');
  await press('Экспорт (словари)');
  // The address begins with the `cacheDirectory` that `expoSide.ts` gives to the app, not with its
  // documents folder.
  await ask('share file:///cache/dictionary.json');
});
