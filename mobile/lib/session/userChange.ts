import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

export type UserChange = {
  userId: string;
  /** Whose data the device holds; null before anybody signed in. */
  previousUserId: string | null;
};

const changes = createListeners<[change: UserChange], void | Promise<void>>();
const cleanups = createListeners<[], void | Promise<void>>();
const serverUsers = createListeners<[user: UserInfo]>();

/**
 * Runs when another person signs in than the last one on this device, before the app shows them anything: whoever keeps
 * personal data puts the previous person's away. If one listener fails, nobody is signed in. Returns how to stop it.
 */
export const onUserChange = changes.add;

/**
 * Runs at each real sign-out, when the session is already gone: it cannot ask the server. For what must stop when nobody
 * is signed in, such as reminders. Returns how to stop it.
 */
export const registerSignOutCleanup = cleanups.add;

/** Runs each time the server has sent the signed-in person's record, for settings that another device may have changed. */
export const onServerUser = serverUsers.add;
export const announceServerUser = (user: UserInfo) => void serverUsers.tell(user);

/** Asks one listener after another, and none after one that fails: what has not begun need not be undone. */
export async function announceUserChange(change: UserChange) {
  try {
    for (const listener of changes.all()) await listener(change);
  } catch (cause) {
    throw new Error("The previous person's data could not be put away.", { cause });
  }
}

export async function runSignOutCleanups() {
  const results = await Promise.allSettled(cleanups.all().map(async (cleanup) => cleanup()));
  for (const result of results) {
    if (result.status === 'rejected')
      console.error('[Auth] A clean-up after signing out failed:', result.reason);
  }
}
