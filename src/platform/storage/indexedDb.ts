// The browser's forms of the file system and of the secure store share one database.

type StoreName = 'files' | 'texts' | 'secrets';

const asPromise = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let opened: Promise<IDBDatabase> | undefined;

async function open() {
  const request = indexedDB.open('quorvin', 1);
  request.onupgradeneeded = () => {
    for (const name of ['files', 'texts', 'secrets'] satisfies StoreName[])
      request.result.createObjectStore(name);
  };
  const database = await asPromise(request);
  // The browser may close it, as when the user deletes the page's data; the next step then opens it anew.
  database.onclose = () => {
    opened = undefined;
  };
  return database;
}

/** Runs steps that take effect together or not at all; done when they are on disk. */
export async function inTransaction<T>(
  mode: 'readonly' | 'readwrite',
  steps: (store: (name: StoreName) => IDBObjectStore, result: typeof asPromise) => Promise<T>,
): Promise<T> {
  const database = await (opened ??= open().catch(error => {
    opened = undefined;
    throw error;
  }));
  const transaction = database.transaction(['files', 'texts', 'secrets'], mode, {durability: 'strict'});
  const ended = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  const result = steps(name => transaction.objectStore(name), asPromise);
  // What was done before a step failed must not stay.
  result.catch(() => {
    try {
      transaction.abort();
    } catch {
      // It has ended already.
    }
  });
  return (await Promise.all([result, ended]))[0];
}
