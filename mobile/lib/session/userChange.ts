import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

export type UserChange = {
  userId: string;
  /** The person whose data is on the device, or null before the first sign-in. */
  previousUserId: string | null;
};

const changes = createListeners<[change: UserChange], void | Promise<void>>();
const cleanups = createListeners<[], void | Promise<void>>();
const serverUsers = createListeners<[user: UserInfo]>();

/**
 * Runs when a person signs in who isn't the last one on this device, before the app shows them anything. Features
 * put the previous person's data away here. If one listener fails, nobody is signed in. Returns a function that
 * removes the listener.
 */
export const onUserChange = changes.add;

/**
 * Runs at each sign-out by the person. The session has ended by then, so it can't call the server. Use it for what
 * must stop without a signed-in person, such as reminders. Returns a function that removes the listener.
 */
export const registerSignOutCleanup = cleanups.add;

/** Runs each time the server has sent the signed-in person's record, which another device may have changed. */
export const onServerUser = serverUsers.add;
export const announceServerUser = (user: UserInfo) => void serverUsers.tell(user);

/** Calls the listeners one after another and stops at the first failure, so that the others have nothing to undo. */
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
