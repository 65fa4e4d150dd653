import type { SecretOptions } from '#/platform/storage/storage';
import { secretStore } from '#/platform/storage/secretStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { inOrder } from './deviceItems';

/** For what background work needs while the screen is locked, such as the session's tokens. */
export const BACKGROUND_READABLE_OPTIONS: SecretOptions = { readableAfterFirstUnlock: true };

const MOST_CAUSES = 4;

/** An existing item keeps the access class it was created with, so it is removed and created again. */
export async function setBackgroundReadableItem(key: string, value: string) {
  await secretStore.remove(key).catch(reportUnexpected);
  await secretStore.set(key, value, BACKGROUND_READABLE_OPTIONS);
}

export async function makeSecureItemBackgroundReadable(key: string) {
  const value = await secretStore.get(key);
  if (value !== null) await setBackgroundReadableItem(key, value);
}

/**
 * Whether the secret store refused because the device is locked. The phone's system reports that only by this text.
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

/** As `keepDeviceItem`, for what opens an account. Background work can read it. */
export const keepSecretItem = (key: string, value: string | null): Promise<void> =>
  inOrder(key, () =>
    value === null ? secretStore.remove(key) : secretStore.set(key, value, BACKGROUND_READABLE_OPTIONS),
  ).catch(() => {});
