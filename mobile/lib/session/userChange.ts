import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';

export type UserChange = {
  userId: string;
  /** Whose data the device holds; null before anybody signed in. */
  previousUserId: string | null;
};

type UserChangeListener = (change: UserChange) => void | Promise<void>;
type Cleanup = () => void | Promise<void>;
type ServerUserListener = (user: UserInfo) => void;

const listeners = new Set<UserChangeListener>();
const cleanups = new Set<Cleanup>();
const serverUserListeners = new Set<ServerUserListener>();

/**
 * Runs when another person signs in than the last one on this device, before the app shows them anything: whoever keeps
 * personal data puts the previous person's away. If one listener fails, nobody is signed in. Returns how to stop it.
 */
export function onUserChange(listener: UserChangeListener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Runs at each real sign-out, when the session is already gone: it cannot ask the server. For what must stop when nobody
 * is signed in, such as reminders. Returns how to stop it.
 */
export function registerSignOutCleanup(cleanup: Cleanup): () => void {
  cleanups.add(cleanup);
  return () => void cleanups.delete(cleanup);
}

/** Runs each time the server has sent the signed-in person's record, for settings that another device may have changed. */
export function onServerUser(listener: ServerUserListener): () => void {
  serverUserListeners.add(listener);
  return () => void serverUserListeners.delete(listener);
}

export function announceServerUser(user: UserInfo) {
  for (const listener of serverUserListeners) listener(user);
}

/** Waits for every listener, also when one has failed, so that no half-done work runs on. */
export async function announceUserChange(change: UserChange) {
  const results = await Promise.allSettled([...listeners].map(async (listener) => listener(change)));
  const failed = results.find((result) => result.status === 'rejected');
  if (failed) throw new Error("The previous person's data could not be put away.", { cause: failed.reason });
}

export async function runSignOutCleanups() {
  const results = await Promise.allSettled([...cleanups].map(async (cleanup) => cleanup()));
  for (const result of results) {
    if (result.status === 'rejected')
      console.error('[Auth] A clean-up after signing out failed:', result.reason);
  }
}
