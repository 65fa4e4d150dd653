import type { SecureItemOptions } from '#/platform/storage/storage';
import { deviceStore } from '#/platform/storage/deviceStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** For what background work needs while the screen is locked, such as the session's tokens. */
export const BACKGROUND_READABLE_OPTIONS: SecureItemOptions = { readableAfterFirstUnlock: true };

const MOST_CAUSES = 4;

/** An existing item keeps the access class it was created with, so it is removed and created again. */
export async function setBackgroundReadableItem(key: string, value: string) {
  await deviceStore.remove(key).catch(reportUnexpected);
  await deviceStore.set(key, value, BACKGROUND_READABLE_OPTIONS);
}

export async function makeSecureItemBackgroundReadable(key: string) {
  const value = await deviceStore.get(key);
  if (value !== null) await setBackgroundReadableItem(key, value);
}

/**
 * Whether the secure store refused because the device is locked. The phone's system reports that only by this text.
 */
export function isKeychainUnavailableError(failure: unknown) {
  let examined = failure;
  for (let step = 0; step < MOST_CAUSES && examined; step += 1) {
    const text = examined instanceof Error ? examined.message : typeof examined === 'string' ? examined : '';
    if (/interaction is not allowed/i.test(text)) return true;
    examined = examined instanceof Error ? examined.cause : undefined;
  }
  return false;
}

/** The key under which a value is stored for one person of this device. */
export const keyForUser = (key: string, userId: string) =>
  `${key}.${userId.replace(/[^A-Za-z0-9._-]/g, '_')}`;

const lastWrites = new Map<string, Promise<unknown>>();

/** Runs the writes and removals of one key in the order of the calls, so that a removed item stays removed. */
export function inOrder<Result>(key: string, write: () => Promise<Result>): Promise<Result> {
  const done = (lastWrites.get(key) ?? Promise.resolve()).then(write);
  lastWrites.set(key, done.catch(reportUnexpected));
  return done;
}

/** Reads a stored text without waiting. Also returns null while the phone is locked. */
export function peekDeviceItem(key: string): string | null {
  try {
    return deviceStore.getSync(key);
  } catch {
    return null;
  }
}

/**
 * Stores a text, or removes the item for null. Never fails, because the value in memory counts until the next start.
 */
export const keepDeviceItem = (
  key: string,
  value: string | null,
  options?: SecureItemOptions,
): Promise<void> =>
  inOrder(key, () => (value === null ? deviceStore.remove(key) : deviceStore.set(key, value, options))).catch(
    () => {},
  );
