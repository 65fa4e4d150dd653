import { createAppSession } from '@corvanta/shared/src/api/client/createAppSession.generated';
import { issueAppToken } from '@corvanta/shared/src/api/client/issueAppToken.generated';
import { refreshToken as refreshTokenAtServer } from '@corvanta/shared/src/api/client/refreshToken.generated';
import { signout } from '@corvanta/shared/src/api/client/signout.generated';
import type { AppSession } from '@corvanta/shared/src/account/AuthData';
import { NetworkError } from '@corvanta/shared/src/api/client';
import { appVersion, platformName } from '#/platform/app-info/appInfo';
import { deviceModel } from '#/platform/device-info/deviceInfo';
import { isOfDeletedAccount, isRefusedToken, isTransientFailure } from './authFailures';
import { isAccessTokenExpired } from './jwtClaims';
import {
  clearTokens,
  getAccessToken,
  getAppToken,
  getOrCreateDeviceId,
  getRefreshToken,
  getSession,
  restoreTokensIfNeeded,
  setAppToken,
  setTokens,
} from './tokens';

let deletedAccountListener: (() => Promise<void>) | null = null;

/** Called when the server refuses a token because the account is deleted. The token stays until this has resolved. */
export const setDeletedAccountListener = (listener: () => Promise<void>) => {
  deletedAccountListener = listener;
};

/** These calls return tokens. If they asked for a token first, they would wait for themselves. */
const WITHOUT_TOKEN = { useAuth: false, timeoutMs: 8000 };

/**
 * A valid access token, or null while nobody is signed in. Rejects when the server can't be reached for a new one.
 */
export async function getActiveAccessToken(): Promise<string | null> {
  const token = getAccessToken();
  return token && !isAccessTokenExpired(token) ? token : requestTokenRefresh();
}

/**
 * An answer may arrive after a sign-out, or after another person signed in. So each call remembers the token that it
 * sent, and changes nothing if that is no longer the current one.
 */

/** Returns a new token after the server refused this one. Another request may have fetched it already. */
export function renewToken(refused: string | null): Promise<string | null> {
  const token = getAccessToken();
  return token && token !== refused ? Promise.resolve(token) : requestTokenRefresh();
}

/** Many requests may find the token expired at once. They share one call to the server. */
export const requestTokenRefresh = onceAtATime(refreshAccessToken);

async function refreshAccessToken(): Promise<string | null> {
  if (!getRefreshToken()) await restoreTokensIfNeeded();
  const sent = getRefreshToken();
  if (!sent) return (await restoreSessionFromAppToken())?.accessToken ?? null;
  const isLate = () => getRefreshToken() !== sent;
  try {
    const { data } = await refreshTokenAtServer({ refreshToken: sent }, WITHOUT_TOKEN);
    if (isLate()) {
      void revoke({ refreshToken: data?.refreshToken });
      return getAccessToken();
    }
    if (!data?.accessToken) {
      console.warn('[Auth] Refresh response missing accessToken; keeping stored session tokens.');
      return null;
    }
    setTokens(data.accessToken, data.refreshToken ?? sent);
    return data.accessToken;
  } catch (failure) {
    if (isLate()) return getAccessToken();
    if (isTransientFailure(failure)) {
      console.warn('[Auth] Transient refresh failure; will retry:', failure);
      throw failure instanceof NetworkError
        ? failure
        : new NetworkError('Token refresh failed transiently', failure);
    }
    if (!isRefusedToken(failure)) {
      console.error('[Auth] Failed to refresh token:', failure);
      return null;
    }
    if (isOfDeletedAccount(failure)) await deletedAccountListener?.();
    clearTokens({ includeAppToken: false });
    const session = await restoreSessionFromAppToken();
    if (!session) console.warn('[Auth] Stored session was rejected; signing out.');
    return session?.accessToken ?? null;
  }
}

/** Makes a new session without a password. Returns null when this device has no app token that the server accepts. */
export const restoreSessionFromAppToken = onceAtATime(spendAppToken);

/**
 * The server accepts an app token only once. A second call with it would fail, although the first one brought a new
 * token.
 */
async function spendAppToken(): Promise<AppSession | null> {
  const sent = getAppToken();
  if (!sent) return null;
  const isLate = () => getAppToken() !== sent;
  try {
    const deviceId = await getOrCreateDeviceId();
    const { data } = await createAppSession({ appToken: sent, deviceId }, WITHOUT_TOKEN);
    if (!data?.accessToken || !data.refreshToken || !data.appToken) return null;
    if (isLate()) {
      void revoke(data);
      return null;
    }
    setTokens(data.accessToken, data.refreshToken);
    setAppToken(data.appToken);
    return data;
  } catch (failure) {
    if (isLate()) return null;
    if (isRefusedToken(failure)) {
      if (isOfDeletedAccount(failure)) await deletedAccountListener?.();
      setAppToken(null);
      return null;
    }
    console.error('[Auth] Failed to restore app session (transient):', failure);
    throw failure;
  }
}

/** Registers this device, so that it can make new sessions without a password. Returns whether it may. */
export async function registerAppToken(): Promise<boolean> {
  const session = getSession();
  const accessToken = getAccessToken();
  if (!accessToken) return false;
  try {
    const device = getDeviceMetadata(await getOrCreateDeviceId());
    // The token is passed explicitly, so that the answer can still be used to revoke it after a sign-out.
    const headers = { Authorization: `Bearer ${accessToken}` };
    const refreshToken = getRefreshToken();
    const { data } = await issueAppToken({ ...device, refreshToken }, { ...WITHOUT_TOKEN, headers });
    if (!data?.appToken) return false;
    if (getSession() !== session) {
      void revoke(data);
      return false;
    }
    setAppToken(data.appToken);
    return true;
  } catch (failure) {
    console.error('[Auth] Failed to register app token:', failure);
    return false;
  }
}

const getDeviceMetadata = (deviceId: string) => ({
  deviceId,
  deviceName: deviceModel,
  platform: platformName,
  appVersion,
});

/** Revokes the current tokens at the server. They are read at once, so the caller may clear them without waiting. */
export async function signOutFromServer() {
  await revoke({ refreshToken: getRefreshToken(), appToken: getAppToken() });
}

export async function revoke(tokens: { refreshToken?: string | null | undefined; appToken?: string | null }) {
  const refreshToken = tokens.refreshToken ?? undefined;
  const appToken = tokens.appToken ?? undefined;
  if (!refreshToken && !appToken) return;
  try {
    await signout({ refreshToken, appToken }, WITHOUT_TOKEN);
  } catch (failure) {
    console.error('[Auth] Failed to sign out from server:', failure);
  }
}

/** Callers during a run share it, unless it began in an earlier session. */
function onceAtATime<Result>(run: () => Promise<Result>) {
  let running: { session: number; result: Promise<Result> } | undefined;
  return (): Promise<Result> => {
    const session = getSession();
    if (running?.session === session) return running.result;
    const current = { session, result: run() };
    running = current;
    const finish = () => {
      if (running === current) running = undefined;
    };
    current.result.then(finish, finish);
    return current.result;
  };
}
