import { createUuidV4 } from '#/lib/ids/recordIds';
import { inOrder, keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import {
  isKeychainUnavailableError,
  keepSecretItem,
  makeSecureItemBackgroundReadable,
} from '#/lib/stores/secretItems';
import { deviceStore } from '#/platform/storage/deviceStore';
import { secretStore } from '#/platform/storage/secretStore';

const KEYS = {
  accessToken: 'cv-access-token',
  refreshToken: 'cv-refresh-token',
  appToken: 'cv-app-token',
} as const;
const DEVICE_ID_KEY = 'cv-device-id';
const MIGRATED_KEY = 'cv-tokens-background-readable';
const EVER_SIGNED_IN_KEY = 'cv-ever-signed-in';

type Name = keyof typeof KEYS;

const tokens: Record<Name, string | null> = { accessToken: null, refreshToken: null, appToken: null };
let deviceId: string | null = null;

let session = 0;

/**
 * Changes whenever a person signs in or out. Compare it before and after waiting for the server: an answer for an
 * earlier session must not store its tokens.
 */
export const getSession = () => session;

/** The current access token, expired or not. Reading it is a cheap way to see whether a person is signed in. */
export const getAccessToken = () => tokens.accessToken;
export const getRefreshToken = () => tokens.refreshToken;
export const getAppToken = () => tokens.appToken;

/** Takes effect at once. The storage follows by itself. */
export function setTokens(accessToken: string | null, refreshToken: string | null) {
  void keep('accessToken', accessToken);
  void keep('refreshToken', refreshToken);
}

export const setAppToken = (appToken: string | null) => void keep('appToken', appToken);

/** Begins another session. Nothing of the last one stays, not even its app token. */
export function beginSession(accessToken: string, refreshToken: string | null) {
  session += 1;
  setTokens(accessToken, refreshToken);
  setAppToken(null);
  void keepDeviceItem(EVER_SIGNED_IN_KEY, '1');
}

/** Removes the tokens. With the app token this is a sign-out; without it the device can still make a new session. */
export async function clearTokensAsync({ includeAppToken = true } = {}) {
  if (includeAppToken) session += 1;
  await Promise.all([
    keep('accessToken', null),
    keep('refreshToken', null),
    includeAppToken && keep('appToken', null),
  ]);
}

export const clearTokens = (options?: { includeAppToken?: boolean }) => void clearTokensAsync(options);

/** Whether anybody ever signed in on this installation. Signing out doesn't reset it. */
export const hasEverAuthenticated = async () => (await deviceStore.get(EVER_SIGNED_IN_KEY)) !== null;

/** The same without waiting, for the first screen. */
export const isKnownDevice = () => peekDeviceItem(EVER_SIGNED_IN_KEY) !== null;

export async function getOrCreateDeviceId() {
  await restoreTokensIfNeeded();
  if (!deviceId) {
    deviceId = createUuidV4();
    await keepDeviceItem(DEVICE_ID_KEY, deviceId);
  }
  return deviceId;
}

export type RestoredTokens = {
  hasSessionTokens: boolean;
  hasAppToken: boolean;
  /** Set only after a failed read. True means that the device is locked, so a person may well be signed in. */
  keychainLocked?: boolean;
};

let restoring: Promise<RestoredTokens> | undefined;

/** Reads the stored tokens once in a process; a failed read is tried again. */
export const restoreTokensIfNeeded = () => (restoring ??= restoreTokens());

async function restoreTokens(): Promise<RestoredTokens> {
  const before = session;
  try {
    const names = Object.keys(KEYS) as Name[];
    const [isMigrated, storedDeviceId, ...stored] = await Promise.all([
      deviceStore.get(MIGRATED_KEY),
      deviceStore.get(DEVICE_ID_KEY),
      ...names.map((name) => secretStore.get(KEYS[name])),
    ]);
    deviceId = storedDeviceId;
    for (const [index, name] of names.entries()) {
      // A person who signed in meanwhile has newer tokens than the storage had.
      if (session === before) tokens[name] = stored[index] ?? null;
    }
    if (!isMigrated) void migrateKeychainAccessibility();
  } catch (failure) {
    restoring = undefined;
    return {
      hasSessionTokens: false,
      hasAppToken: false,
      keychainLocked: isKeychainUnavailableError(failure),
    };
  }
  return {
    hasSessionTokens: Boolean(tokens.accessToken ?? tokens.refreshToken),
    hasAppToken: Boolean(tokens.appToken),
  };
}

/** Earlier versions stored the tokens in a way that background work couldn't read. */
async function migrateKeychainAccessibility() {
  try {
    for (const key of Object.values(KEYS)) await inOrder(key, () => makeSecureItemBackgroundReadable(key));
    await deviceStore.set(MIGRATED_KEY, '1');
  } catch {
    // If this fails, the next start tries again.
  }
}

function keep(name: Name, value: string | null) {
  tokens[name] = value || null;
  return keepSecretItem(KEYS[name], tokens[name]);
}
