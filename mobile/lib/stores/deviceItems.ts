import { deviceStore } from '#/platform/storage/deviceStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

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
export const keepDeviceItem = (key: string, value: string | null): Promise<void> =>
  inOrder(key, () => (value === null ? deviceStore.remove(key) : deviceStore.set(key, value))).catch(
    () => {},
  );
