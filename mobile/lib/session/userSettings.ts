import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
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
  readSettings,
  type SettingChoice,
  type SettingName,
  toBefore,
  toUserInfo,
  type UserSettings,
  withChoices,
  withSettings,
} from './settingChoices';
import { onServerUser } from './userChange';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const getUser = () => sessionState.getSnapshot().authData?.userInfo;

/** One of the signed-in person's settings. */
export function getUserSetting<Name extends SettingName>(name: Name): UserSettings[Name] {
  return readSettings(getUser())[name];
}
export const useUserSetting = <Name extends SettingName>(name: Name) =>
  useSyncExternalStore(sessionState.subscribe, () => getUserSetting(name));

/**
 * Changes settings at once. If they can't be sent now, they are sent later. Returns false when the server refuses
 * one, which then returns to its old value.
 */
export async function changeUserSettings(settings: Partial<UserSettings>): Promise<boolean> {
  const user = getUser();
  if (!user) return true;
  const chosen = keepChoices(user.userId, settings, readSettings(user));
  updateUserInfo(withChoices(user));
  await inTurn(sendChoices);
  return !chosen.some((choice) => refused.has(choice));
}

/** Call this once at the start. It sends waiting settings whenever the server can be reached again. */
export function startSendingSettings() {
  subscribeReconnect(() => void inTurn(sendChoices));
  onServerUser(() => void inTurn(sendChoices));
}

/** Two requests at once could arrive in the wrong order, and the older choice would stay. */
const inTurn = createTurns();
const refused = new WeakSet<SettingChoice>();

async function sendChoices() {
  const user = getUser();
  // Other devices add to some settings that are lists, so the server's record is needed first.
  if (!user || !sessionState.getSnapshot().isServerAuthoritative) return;
  const unsent = getChoices(user.userId).filter(({ sentAt }) => sentAt === null);
  if (unsent.length === 0 || (await send(unsent)) !== 'refused') return;
  // If the server refuses them together, each is sent alone, so that one bad setting doesn't lose the others.
  for (const choice of unsent) {
    if (unsent.length > 1 && (await send([choice])) !== 'refused') continue;
    refused.add(choice);
    dropChoice(choice);
  }
  await refreshCurrentUser().catch(reportUnexpected); // brings the old values back, now or with the next answer
}

async function send(chosen: readonly SettingChoice[]): Promise<'taken' | 'refused' | 'unanswered'> {
  try {
    const before = toBefore(chosen);
    const { data } = await updateCurrentUserInfo({
      ...toUserInfo(chosen),
      ...(Object.keys(before).length > 0 && { before }),
    });
    markSent(chosen, Date.now());
    takeAnswer(data, chosen);
    return 'taken';
  } catch (failure) {
    const status = getFailureStatus(failure);
    const isAnswer = status !== undefined && status !== SIGNED_OUT && !isTransientFailure(failure);
    return isAnswer ? 'refused' : 'unanswered';
  }
}

/** What was chosen comes back joined with what other devices have made of it. */
function takeAnswer(answer: UserInfo, chosen: readonly SettingChoice[]) {
  const user = getUser();
  if (user?.userId !== answer.userId) return;
  const stored = readSettings(answer);
  const taken = chosen.map(({ name }) => ({ name, value: stored[name as SettingName] }));
  updateUserInfo(withChoices(withSettings(user, taken)));
  answers.tell();
}

const answers = createListeners();

/** Runs each time the server has taken settings. What other devices have made of them is in the record by then. */
export const onSettingsTaken = answers.add;

const SIGNED_OUT = 401;
