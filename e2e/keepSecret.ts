import type { Page } from 'playwright-core';

/** Keeps a text as the app keeps its secrets: sealed with a key that never leaves the browser. */
export const keepSecret = (page: Page, name: string, text: string) =>
  page.evaluate(
    async (item) => {
      const done = <Result>(request: IDBRequest<Result>) =>
        new Promise<Result>((resolve, reject) => {
          request.onsuccess = () => resolve(request.result);
          request.onerror = () => reject(request.error ?? new Error('The browser refused.'));
        });
      const opening = indexedDB.open('corvanta-device', 1);
      opening.onupgradeneeded = () => {
        for (const store of ['plain', 'secure', 'keys']) opening.result.createObjectStore(store);
      };
      const device = await done(opening);
      const kept: CryptoKey | undefined = await done(
        device.transaction('keys').objectStore('keys').get('sealing'),
      );
      const algorithm = { name: 'AES-GCM', length: 256 };
      const key = kept ?? (await crypto.subtle.generateKey(algorithm, false, ['encrypt', 'decrypt']));
      if (!kept) await done(device.transaction('keys', 'readwrite').objectStore('keys').put(key, 'sealing'));
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const sealed = await crypto.subtle.encrypt(
        { name: algorithm.name, iv },
        key,
        new TextEncoder().encode(item.text),
      );
      const items = device.transaction('secure', 'readwrite').objectStore('secure');
      await done(items.put({ iv, text: sealed }, item.name));
      device.close();
    },
    { name, text },
  );
