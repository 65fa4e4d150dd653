/*
 * Saves and loads through the real key-value store, with the clock passed in as a number so that
 * expiry can be tested without waiting.
 */
import { beforeEach, expect, test } from 'vitest';
import { wipeDevice } from '#/platform/storage/device.node';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import {
  loadDocumentCopy,
  loadPersistedSession,
  saveDocumentCopy,
  savePersistedSession,
} from './persistedSession';

const HALF_A_DAY_MS = 12 * 60 * 60 * 1000;
const session = { sessionId: 'one', role: 'joiner', workoutId: 'legs' } as const;

beforeEach(wipeDevice);

test('a restart goes on with a session for twelve hours', async () => {
  await savePersistedSession(session, 1000);
  await saveDocumentCopy('one', Uint8Array.of(1, 200, 3));
  expect(await loadPersistedSession(1000 + HALF_A_DAY_MS)).toEqual({ ...session, savedAt: 1000 });
  expect([await loadDocumentCopy('one'), await loadDocumentCopy('two')]).toEqual([
    Uint8Array.of(1, 200, 3),
    null,
  ]);
  // The age is now 43,200,001 ms, one more than the limit. Exactly twelve hours above still
  // passed, because the check is a strict greater-than.
  expect(await loadPersistedSession(1001 + HALF_A_DAY_MS)).toBeNull();
  // Loading starts the removal without awaiting it, so the keys have to be polled until they are
  // gone.
  await expect.poll(() => keyValueStore.keys()).toEqual([]);
});

test('what can’t be read counts as no session', async () => {
  // In order: broken JSON, a role that is neither creator nor joiner, and an array, which has no
  // sessionId.
  for (const text of ['{', '{"sessionId":"one","role":"guest","workoutId":"legs"}', '[]']) {
    await keyValueStore.set('partnerSession.v2', text);
    expect(await loadPersistedSession()).toBeNull();
  }
});
