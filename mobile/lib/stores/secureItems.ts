import type { SecureItemOptions } from '#/platform/storage/storage';
import { secureStore } from '#/platform/storage/secureStore';

/** For what background work needs while the screen is locked, such as the session's tokens. */
export const BACKGROUND_READABLE_OPTIONS: SecureItemOptions = { readableAfterFirstUnlock: true };

const MOST_CAUSES = 4;

/** An existing item keeps the access class it was made with, so it is made anew. */
export async function setBackgroundReadableItem(key: string, value: string) {
  await secureStore.remove(key).catch(() => {});
  await secureStore.set(key, value, BACKGROUND_READABLE_OPTIONS);
}

export async function makeSecureItemBackgroundReadable(key: string) {
  const value = await secureStore.get(key);
  if (value !== null) await setBackgroundReadableItem(key, value);
}

/** Whether the secure store refused because the device is locked. The phone's system tells it by this text alone. */
export function isKeychainUnavailableError(failure: unknown) {
  let examined = failure;
  for (let step = 0; step < MOST_CAUSES && examined; step += 1) {
    const text = examined instanceof Error ? examined.message : typeof examined === 'string' ? examined : '';
    if (/interaction is not allowed/i.test(text)) return true;
    examined = examined instanceof Error ? examined.cause : undefined;
  }
  return false;
}

/** Puts an item away for its owner, so that the next person on this device does not find it. */
export async function archiveSecureItemForUser(key: string, userId: string) {
  const value = await secureStore.get(key);
  if (value && userId) await setBackgroundReadableItem(keyForUser(key, userId), value);
  await secureStore.remove(key);
}

/** Takes an archived item back; one that the key holds by now wins. False when nothing was archived for this user. */
export async function restoreSecureItemForUser(key: string, userId: string) {
  const archived = await secureStore.get(keyForUser(key, userId));
  if (!archived) return false;
  if (!(await secureStore.get(key))) await setBackgroundReadableItem(key, archived);
  await secureStore.remove(keyForUser(key, userId));
  return true;
}

/** Where something is kept that each person on this device has of their own. */
export const keyForUser = (key: string, userId: string) =>
  `${key}.${userId.replace(/[^A-Za-z0-9._-]/g, '_')}`;

const lastWrites = new Map<string, Promise<unknown>>();

/** Runs the writes and removals of one key in the order of the calls, so that what is removed stays removed. */
export function inOrder<Result>(key: string, write: () => Promise<Result>): Promise<Result> {
  const done = (lastWrites.get(key) ?? Promise.resolve()).then(write);
  lastWrites.set(
    key,
    done.catch(() => {}),
  );
  return done;
}

/** What is stored, for whoever can't wait. Null also while the phone is locked. */
export function peekSecureItem(key: string): string | null {
  try {
    return secureStore.getSync(key);
  } catch {
    return null;
  }
}

/** Keeps a text, or removes the item for null. Never fails: memory holds what matters until the next start. */
export const keepSecureItem = (
  key: string,
  value: string | null,
  options?: SecureItemOptions,
): Promise<void> =>
  inOrder(key, () => (value === null ? secureStore.remove(key) : secureStore.set(key, value, options))).catch(
    () => {},
  );
