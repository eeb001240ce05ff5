import assert from 'node:assert/strict';
import {issueTokens} from '../../server/tokens';
import {phoneVisit} from './phoneVisit';

phoneVisit(
  'a first launch asks for the consent and opens the tabs',
  async ({see, press}) => {
    await press('checkbox');
    await press('Forward');
    await see('tablist');
  },
  {isNew: true},
);

phoneVisit('another language is kept, and the next start is mirrored for Arabic only', async phone => {
  const {see, press, restart, device} = phone;
  await see('Bitcoin');
  await press('Settings');
  await press('Select language');
  await press('العربية');
  await see('الإعدادات');
  await restart();
  await see('Bitcoin');
  assert.equal(device.isRTL, true);

  await press('الإعدادات');
  await press('اختيار اللغة');
  await press('English');
  await see('Settings');
  await restart();
  await see('Bitcoin');
  assert.equal(device.isRTL, false);
});

phoneVisit('without a connection the app opens with the data of the last run', async phone => {
  await phone.see('Bitcoin');
  await phone.restart({isOnline: false});
  await phone.see('tablist');
  phone.connect(true);
  await phone.press('Try again');
  await phone.see('Bitcoin');
});

phoneVisit(
  'a sign-in link that starts the app signs the user in',
  async ({device, see, restart, hear}, world) => {
    await see('Bitcoin');
    // The link counts only on a phone that has asked for it a moment ago.
    device.secrets.set('oauth_5f_pending', `=${Date.now()} 1`);
    const {token, refreshToken} = issueTokens(world, 1);
    const user = encodeURIComponent('{"nickname":"anna"}');
    await restart({link: `quorvin://oauth/?token=${token}&refreshToken=${refreshToken}&userData=${user}`});
    await hear('200 POST /m-api/v6/en/account/refresh-token/');
  },
);
