/** Runs in the page: all that the app keeps on the device. */
export const readKept = () =>
  new Promise<string>((done) => {
    indexedDB.open('corvanta-device').onsuccess = ({ target }) => {
      const { result: device } = target as IDBOpenDBRequest;
      device.transaction('plain').objectStore('plain').getAll().onsuccess = (event) =>
        done((event.target as IDBRequest<string[]>).result.join());
    };
  });
