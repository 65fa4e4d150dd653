import { expect } from 'vitest';
import { test } from './harness.ts';
import { loseFiles, prepareToLoseFiles, putBeforeWorker } from './loseFiles.ts';

/** The browser's refusal while the worker of a page that was just reloaded still reads. */
const HOLD_FILES = `(() => {
  const create = FileSystemFileHandle.prototype.createSyncAccessHandle;
  const freeAt = Date.now() + 4000;
  FileSystemFileHandle.prototype.createSyncAccessHandle = function () {
    if (Date.now() > freeAt) return create.call(this);
    const words = 'Access Handles cannot be created if there is another open Access Handle or Writable stream';
    return Promise.reject(new DOMException(words, 'NoModificationAllowedError'));
  };
})();`;

test('a page that is reloaded while its old worker still reads waits for the records, and shows them', async ({
  signedIn: app,
  phone,
  server,
}) => {
  await app.goto(`${server.url}/today`);
  await app.getByText('Drink water').waitFor();
  await putBeforeWorker(phone, HOLD_FILES);
  await app.reload();
  await app.waitForTimeout(3000);
  expect(await app.getByText('Something went wrong').isVisible()).toBe(false);
  await app.getByText('Drink water').waitFor();
});

test('a page whose files the browser has taken goes on recording, and nothing is lost', async ({
  signedIn: app,
  phone,
  server,
}) => {
  await prepareToLoseFiles(phone);
  await app.goto(`${server.url}/today`);
  await app.getByText('Drink water').waitFor();
  expect(await app.evaluate(loseFiles)).toBeGreaterThan(0);
  await app.getByRole('button', { name: 'One more: Drink water' }).click();
  await app.getByText('1 / 8 glasses today').first().waitFor();
  await app.reload();
  await app.getByText('1 / 8 glasses today').first().waitFor();
});
