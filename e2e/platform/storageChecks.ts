/*
 * Runs the storage modules against the browser's real database and checks what remains after
 * deletion, failure and the sudden end of a window. The modules are exported again because
 * `openWindow` reaches a second window's own copies through its `checks` object. A check writes
 * there, removes the frame, and then reads from this window or from yet another one.
 */
import {documents} from '#/platform/storage/documents';
import {inTransaction} from '#/platform/storage/indexedDb';
import {secureStore} from '#/platform/storage/secureStore';
import {storage} from '#/platform/storage/storage';
import {expectFailure, expectSame, pause} from './expect';

type Checks = typeof import('./storageChecks');

/** A second window of the app; removing it ends all that runs in it, like a crash. */
async function openWindow() {
  const frame = document.createElement('iframe');
  frame.src = location.href;
  // The handler is set before the frame is attached, since a load that ended earlier would go
  // unnoticed and the wait would never end.
  const loaded = new Promise(resolve => (frame.onload = resolve));
  document.body.append(frame);
  await loaded;
  // The page in the frame has to put this module's exports on its window as `checks`; the cast
  // hides it if it doesn't.
  const {checks} = frame.contentWindow as unknown as {checks: Checks};
  return {checks, crash: () => frame.remove()};
}
export {documents, secureStore, storage};

export async function documentsKeepFiles() {
  await documents.write('logs/today.txt', 'one ü');
  await documents.append('logs/today.txt', ', two');
  await documents.write('logs/old/1.txt', 'old');
  // The name begins with `logs` as well, so listing or removing by a bare prefix without the slash
  // would wrongly include this file.
  await documents.write('logs2/1.txt', 'another folder');
  const [entry, ...others] = await documents.list('logs');
  const {modifiedAt, ...facts} = entry;
  // The size is in bytes: 'one ü, two' has 10 characters, but ü takes two bytes in UTF-8, which
  // makes 11. `others` is empty because the list does not descend into `logs/old`.
  expectSame([facts, others], [{name: 'today.txt', path: 'logs/today.txt', size: 11}, []], 'the list');
  if (Math.abs(modifiedAt - Date.now() / 1000) > 5) throw new Error(`Modified at ${modifiedAt}`);
  expectSame(await documents.read('logs/today.txt'), 'one ü, two', 'the text');

  await documents.write('logs/today.txt', '');
  expectSame(
    [await documents.read('logs/today.txt'), await documents.size('logs/today.txt')],
    ['', 0],
    'the emptied file',
  );

  await documents.remove('logs');
  expectSame(await documents.exists('logs/old/1.txt'), false, 'a file of the deleted folder');
  expectSame(await documents.read('logs2/1.txt'), 'another folder', 'the other folder');
  await expectFailure(documents.read('logs/today.txt'), 'reading a missing file');
  // The async wrapper turns an error thrown at once into a rejection, which is what
  // `expectFailure` can see.
  await expectFailure((async () => documents.write('logs/../../x', ''))(), 'a path that leads out');
}

export async function documentsAreAtomic() {
  // Each text has 8,000,000 characters of one byte, long enough for a crash to fall into the
  // writing. They are equally long, so only the content tells them apart.
  const texts = ['old ', 'new '].map(text => text.repeat(2_000_000));
  await documents.write('draft.json', texts[0]);
  // The growing delays let the crash hit different stages of the write. Either whole text is
  // accepted afterwards, but no mixture and no part.
  for (const delay of [0, 1, 3, 6, 10, 15, 25]) {
    const other = await openWindow();
    // The write is not awaited, since its promise may never settle once the frame is gone.
    void other.checks.documents.write('draft.json', texts[1]).catch(() => {});
    await pause(delay);
    other.crash();
    const text = await documents.read('draft.json');
    if (!texts.includes(text)) throw new Error(`A crash after ${delay} ms left ${text.length} characters`);
    expectSame(await documents.size('draft.json'), text.length, 'the size');
    await documents.write('draft.json', texts[0]);
  }

  // The first step has succeeded when the error is thrown, so `half.json` can only be missing if
  // the whole transaction was rolled back.
  const failure = inTransaction('readwrite', async (store, result) => {
    await result(store('texts').put('half', ['half.json', 0]));
    throw new Error('The second step fails');
  });
  await expectFailure(failure, 'the transaction');
  await expectFailure(documents.read('half.json'), 'reading what a failed transaction wrote');
}

const options = {preferences: 'prefs', service: 'keychain'};

export async function secureValuesAreEncrypted() {
  const secret = 'a very secret token '.repeat(500);
  await secureStore.setItem('some.one@example.com', secret, options);
  expectSame(await secureStore.getItem('some.one@example.com', options), secret, 'the value');
  const held = await inTransaction('readonly', (store, result) => result(store('secrets').getAll()));
  // The key lies in the same store as the encrypted records, so it is told from them by its type
  // and left out of the search for clear text.
  const key: CryptoKey = held.find(value => value instanceof CryptoKey)!;
  await expectFailure(crypto.subtle.exportKey('raw', key), 'reading the key');
  for (const {data} of held.filter(value => value !== key)) {
    if (new TextDecoder().decode(data).includes('secret'))
      throw new Error('The value lies there in the clear');
  }
  await secureStore.removeItem('some.one@example.com', options);
  expectSame(await secureStore.getItem('some.one@example.com', options), null, 'the removed value');

  // As after the loss of the key; were it missing, a lock would open.
  const damaged = {iv: new Uint8Array(12), data: new ArrayBuffer(32)};
  await inTransaction('readwrite', (store, result) =>
    result(store('secrets').put(damaged, 'prefs/keychain/token')),
  );
  // A value that can't be decrypted reads as an empty string, unlike a removed one, which reads as
  // null.
  expectSame(await secureStore.getItem('token', options), '', 'a damaged value');
}

export async function valuesOutliveTheWindow() {
  const first = await openWindow();
  await first.checks.storage.setItem('persist:root', '{"a":1}');
  await first.checks.secureStore.setItem('token', 'abc', options);
  first.crash();
  const second = await openWindow();
  expectSame(await second.checks.storage.getItem('persist:root'), '{"a":1}', 'the stored text');
  expectSame(await second.checks.secureStore.getItem('token', options), 'abc', 'the secret');
  expectSame(await second.checks.storage.getItem('persist:other'), null, 'a text that was never stored');
}
