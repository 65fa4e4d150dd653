/** Runs in the page: keeps an item where the app keeps its own, and gives all keys there. */
export const keepOnDevice = (item: readonly [key: string, value: string] | null) =>
  new Promise<string[]>((done) => {
    indexedDB.open('corvanta-device').onsuccess = ({ target }) => {
      const store = (target as IDBOpenDBRequest).result
        .transaction('plain', 'readwrite')
        .objectStore('plain');
      if (item) store.put(item[1], item[0]);
      store.getAllKeys().onsuccess = (event) => done((event.target as IDBRequest<string[]>).result);
    };
  });
