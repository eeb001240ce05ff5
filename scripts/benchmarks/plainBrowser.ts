import {spawn} from 'node:child_process';
import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import type {Readable, Writable} from 'node:stream';
import {findChromium} from '../../e2e/chromium';

const SWITCHES = [
  '--headless',
  // The browser doesn't start in its sandbox for root, as whom containers run.
  ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
  '--no-first-run',
  '--no-startup-window',
  '--disable-extensions',
  '--disable-background-networking',
  '--disable-backgrounding-occluded-windows',
  '--disable-renderer-backgrounding',
];

type Call = (method: string, params?: object) => Promise<any>;

/**
 * A browser without a debugger. With one, each request and each thrown error reads the script again for its stack,
 * which takes up to 95 ms of a start. It keeps what a page stores, as a phone does.
 */
export function openPlainBrowser(hostRules: string[]) {
  const profile = mkdtempSync(join(tmpdir(), 'quorvin-browser-'));
  const own = ['--remote-debugging-pipe', `--user-data-dir=${profile}`, `--host-resolver-rules=${hostRules}`];
  const browser = spawn(findChromium(), [...SWITCHES, ...own], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
  });
  const orders = browser.stdio[3] as Writable;
  const answers = browser.stdio[4] as Readable;

  const waiting = new Map<number, (answer: {result?: unknown; error?: object}) => void>();
  let count = 0;
  let rest = '';
  answers.setEncoding('utf8').on('data', (text: string) => {
    const messages = (rest + text).split('\0');
    rest = messages.pop()!;
    for (const message of messages) {
      const answer = JSON.parse(message);
      waiting.get(answer.id)?.(answer);
      waiting.delete(answer.id);
    }
  });
  const callIn =
    (sessionId?: string): Call =>
    (method, params = {}) =>
      new Promise((resolve, reject) => {
        const id = ++count;
        waiting.set(id, ({result, error}) =>
          error ? reject(new Error(`${method}: ${JSON.stringify(error)}`)) : resolve(result),
        );
        orders.write(`${JSON.stringify({id, method, params, sessionId})}\0`);
      });
  const call = callIn();

  return {
    /** An empty page in a process of its own. */
    async openPage() {
      const {targetId} = await call('Target.createTarget', {url: 'about:blank', newWindow: true});
      const {sessionId} = await call('Target.attachToTarget', {targetId, flatten: true});
      return {call: callIn(sessionId), close: () => call('Target.closeTarget', {targetId})};
    },
    async close() {
      const ended = new Promise(resolve => browser.once('exit', resolve));
      void call('Browser.close');
      await ended;
      // Its processes write for a moment longer.
      rmSync(profile, {recursive: true, force: true, maxRetries: 10, retryDelay: 200});
    },
  };
}
