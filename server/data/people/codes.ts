import {between} from '../chance';
import {Refusal} from '../../refusal';
import type {World} from '../../world';

/** A code that was sent by e-mail, and what it opens. */
type Sent<T> = {code: string; data: T};

const mails = () => ({count: 0, byEmail: new Map<string, Sent<unknown>>()});

/** Sends a code of four digits for some purpose; the log plays the mail box. */
export function sendCode<T>(world: World, purpose: string, email: string, data: T) {
  const sent = world.data(mails);
  const code = String(between(world.random(`code ${++sent.count}`), 1000, 9999));
  sent.byEmail.set(`${purpose} ${email}`, {code, data});
  console.log(`Mail to ${email}: your code is ${code}`);
}

/** What the code opens; it works once. */
export function openWithCode<T>(world: World, purpose: string, email: string, code: string) {
  const {byEmail} = world.data(mails);
  const sent = byEmail.get(`${purpose} ${email}`) as Sent<T> | undefined;
  if (sent?.code !== code) throw new Refusal(400, 'error.code');
  byEmail.delete(`${purpose} ${email}`);
  return sent.data;
}

/** The code that was last sent to an address, for tests. */
export const lastCode = (world: World, purpose: string, email: string) =>
  world.data(mails).byEmail.get(`${purpose} ${email}`)?.code;
