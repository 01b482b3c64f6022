import type { KeyValueStore } from './keyValueStore';

const STORE = 'entries';

let opened: Promise<IDBDatabase> | undefined;

// IndexedDB rather than localStorage: a saved cache of several megabytes fits, and writing it blocks nothing.
const open = () => {
  opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('quvera', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onerror = () => reject(request.error);
    request.onsuccess = () => {
      const database = request.result;
      // The browser may close it under a running page, for instance when the member clears site data.
      database.onclose = forget;
      database.onversionchange = () => {
        database.close();
        forget();
      };
      resolve(database);
    };
  }).catch((error) => {
    forget();
    throw error;
  });
  return opened;
};

const forget = () => {
  opened = undefined;
};

// The first picture waits for what is stored: the browser looks for it while the app is still being set up.
open().catch(() => undefined);

const run = async <T>(
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<T> | undefined,
) => {
  const database = await open();
  return new Promise<T | undefined>((resolve, reject) => {
    const transaction = database.transaction(STORE, mode);
    const request = work(transaction.objectStore(STORE));
    // Else Safari waits for the page to end it, and after a reload right then nothing can be read any more.
    transaction.commit();
    // Only a completed transaction is on disk; a full disk shows as an abort after the request succeeded.
    transaction.oncomplete = () => resolve(request?.result);
    transaction.onabort = () => reject(transaction.error);
  });
};

export const keyValueStore: KeyValueStore = {
  async get(key) {
    return (await run<string | undefined>('readonly', (store) => store.get(key))) ?? null;
  },
  async set(key, value) {
    await run('readwrite', (store) => store.put(value, key));
  },
  async remove(...keys) {
    await run('readwrite', (store) => {
      for (const key of keys) store.delete(key);
      return undefined;
    });
  },
  async keys() {
    return ((await run('readonly', (store) => store.getAllKeys())) ?? []).map(String);
  },
};
