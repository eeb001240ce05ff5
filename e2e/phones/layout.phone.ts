/*
 * Opens screens whose layout is delicate on phones. The first visit needs a signed-in user and an
 * answered poll on the server's side; the second only measures the room under a button.
 */
import assert from 'node:assert/strict';
import {answerPoll} from '../../server/data/polls/polls';
import {insets} from './device';
import {phoneVisit} from './phoneVisit';
import {signIn} from './signIn';

// Whatever is drawn on the way is also checked for what phones lay out in another way than browsers.

phoneVisit("a poll's results are shown, and a post's title is written", async (phone, world) => {
  await phone.see('Bitcoin');
  await signIn(phone, world, 1);
  // Answered before the screen opens, so that it comes up with the results.
  answerPoll(world, 1, '1', {101: [10102]});
  await phone.open('PollScreen', {item: {id: 1, title: 'Poll', image: ''}});
  await phone.see('You have voted');
  await phone.open('PostEditorScreen');
  await phone.press('Title of the post');
  await phone.write('Title of the post', 'A day at the market');
  await phone.see('A day at the market');
});

phoneVisit("what covers the whole screen keeps its lowest button above the system's bar", async phone => {
  await phone.press('Settings');
  await phone.press('News settings');
  await phone.see('Register');
  // Equal to the inset would mean touching the bar.
  assert.ok(phone.roomBelow('Sign in') > insets.bottom);
});
