/*
 * Checks pollToInviteTo by starting from a state in which the first of two polls is returned, then
 * replacing one slice per case to see the result vanish.
 */
import {store} from '#/store/store';
import {pollToInviteTo} from './invitation';

/**
 * These untouched initial slices hold no consent and no polls, so two cases simply put them back.
 */
const {app, modals, nav, polls} = store.getState();
const poll = {id: 1, title: '', image: '', description: '', positions: []};
const free: Parameters<typeof pollToInviteTo>[0] = {
  app: {...app, agreed: true},
  modals,
  nav: {...nav, current: 'Market'},
  polls: {...polls, polls_payload: [poll, {...poll, id: 2}]},
};

test.each<[string, Partial<typeof free>, number | undefined]>([
  ['nothing is in the way', {}, 1],
  ['the consent still waits', {app}, undefined],
  ['a dialog is open', {modals: {any_modal_active: true}}, undefined],
  ['a poll is being answered', {nav: {...nav, current: 'PollScreen'}}, undefined],
  ['the polls have gone', {polls}, undefined],
])('an invitation while %s', (_, change, id) => expect(pollToInviteTo({...free, ...change})?.id).toBe(id));
