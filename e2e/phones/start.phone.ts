/*
 * Follows the app through its ways of starting: the first launch, a change of language, no
 * connection, a drawing anew and links. The visits tell two things apart: `restart` begins a new
 * run from what the phone has kept, while `drawAnew` draws within the same run.
 */
import assert from 'node:assert/strict';
import {STATE} from './device';
import {phoneVisit} from './phoneVisit';
import {signIn} from './signIn';

// The one visit here with `isNew`, so the consent comes up before the tabs; the others begin with
// the coins.
phoneVisit(
  'a first launch asks for the consent and opens the tabs',
  async ({see, press, ask, device}) => {
    await press('checkbox');
    await press('Forward');
    await see('tablist');
    if (device.platform === 'ios') await ask('permission to track');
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
  // The direction is checked only after a new start, both here and on the way back to English.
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
  // Being online again isn't enough: the visit asks for the data itself with the button.
  phone.connect(true);
  await phone.press('Try again');
  await phone.see('Bitcoin');
});

phoneVisit('larger system fonts draw the app anew, and its run goes on', async phone => {
  await phone.see('Bitcoin');
  phone.drawAnew();
  await phone.press('Settings');
  await phone.see('Select language');
  await phone.restart();
  const {app} = JSON.parse(phone.device.files.get(STATE)!);
  // `app` is JSON within the JSON of the state, hence the second parse. After one drawing anew and
  // one restart the counter has to stand at 1.
  assert.equal(JSON.parse(app).app_start_counter, 1);
});

phoneVisit('a link opens the app that was just swiped away, and its run goes on', async phone => {
  await phone.see('Bitcoin');
  // Set before the drawing, so that the link is already there when the app looks for it.
  phone.device.link = 'quorvin://farming/?code=A';
  phone.drawAnew();
  await phone.see('Register');
});

phoneVisit('a sign-in link that starts the app signs the user in', async (phone, world) => {
  await phone.see('Bitcoin');
  await signIn(phone, world, 1);
  await phone.hear('200 POST /m-api/v6/en/account/refresh-token/');
  // It would send the link on.
  assert.equal(phone.device.asked.filter(asked => asked.startsWith('start AppsFlyer')).length, 1);
});
