import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { useSyncExternalStore } from 'react';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { isTransientFailure } from '#/lib/client/authFailures';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { createTurns } from '#/lib/turns/createTurns';
import { refreshCurrentUser, updateUserInfo } from './currentUser';
import { sessionState } from './sessionState';
import {
  dropChoice,
  getChoices,
  keepChoices,
  markSent,
  type SettingChoice,
  type SettingName,
  toUserInfo,
  type UserSettings,
  withChoices,
} from './settingChoices';
import { onServerUser } from './userChange';

const getUser = () => sessionState.getSnapshot().authData?.userInfo;

/** One of the signed-in person's settings. */
export function getUserSetting<Name extends SettingName>(name: Name): UserSettings[Name] {
  const user = getUser();
  const settings: UserSettings = { ...user?.userPrivateMeta, ...user };
  return settings[name];
}
export const useUserSetting = <Name extends SettingName>(name: Name) =>
  useSyncExternalStore(sessionState.subscribe, () => getUserSetting(name));

/**
 * Changes settings at once. What can't be sent now holds and is sent later. False when the server refuses one, which is
 * then as it was.
 */
export async function changeUserSettings(settings: Partial<UserSettings>): Promise<boolean> {
  const user = getUser();
  if (!user) return true;
  const chosen = keepChoices(user.userId, settings);
  updateUserInfo(withChoices(user));
  await inTurn(sendChoices);
  return !chosen.some((choice) => refused.has(choice));
}

/** To be called once at start: sends what waits whenever the server can be reached again. */
export function startSendingSettings() {
  subscribeReconnect(() => void inTurn(sendChoices));
  onServerUser(() => void inTurn(sendChoices));
}

/** Of two requests at once the older one could arrive last, and its choice would stay. */
const inTurn = createTurns();
const refused = new WeakSet<SettingChoice>();

async function sendChoices() {
  const user = getUser();
  // Some settings are lists that other devices add to, so the server speaks first.
  if (!user || !sessionState.getSnapshot().isServerAuthoritative) return;
  const unsent = getChoices(user.userId).filter(({ sentAt }) => sentAt === null);
  if (unsent.length === 0 || (await send(unsent)) !== 'refused') return;
  // One bad setting is no reason to lose those that were sent with it.
  for (const choice of unsent) {
    if (unsent.length > 1 && (await send([choice])) !== 'refused') continue;
    refused.add(choice);
    dropChoice(choice);
  }
  await refreshCurrentUser().catch(() => {}); // brings the old values back, now or with the next answer
}

async function send(chosen: readonly SettingChoice[]): Promise<'taken' | 'refused' | 'unanswered'> {
  try {
    await updateCurrentUserInfo(toUserInfo(chosen));
    markSent(chosen, Date.now());
    return 'taken';
  } catch (failure) {
    const status = getFailureStatus(failure);
    const isAnswer = status !== undefined && status !== SIGNED_OUT && !isTransientFailure(failure);
    return isAnswer ? 'refused' : 'unanswered';
  }
}

const SIGNED_OUT = 401;
