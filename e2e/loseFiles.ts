import type { BrowserContext } from 'playwright-core';

/** Serves the database's worker with this before its own script. */
export const putBeforeWorker = (phone: BrowserContext, script: string) =>
  phone.route(/\/worker-[^/]+\.js$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: script + (await response.text()) });
  });

/** Call this before the page is opened whose files are to be lost. */
export const prepareToLoseFiles = (phone: BrowserContext) => putBeforeWorker(phone, LOSE_FILES);

/** Once it is told so, the files that the worker has open take nothing more. */
const LOSE_FILES = `(() => {
  const create = FileSystemFileHandle.prototype.createSyncAccessHandle;
  const taken = [];
  FileSystemFileHandle.prototype.createSyncAccessHandle = async function () {
    const file = await create.call(this);
    taken.push(file);
    return file;
  };
  const channel = new BroadcastChannel('lose-files');
  channel.onmessage = () => {
    channel.postMessage(taken.length);
    for (const file of taken.splice(0)) file.write = () => 0;
  };
})();`;

/** Runs in the page, as when the browser takes its files. Tells how many were lost. */
export const loseFiles = () =>
  new Promise<number>((resolve) => {
    const channel = new BroadcastChannel('lose-files');
    channel.onmessage = ({ data }: MessageEvent<number>) => resolve(data);
    channel.postMessage('');
  });
