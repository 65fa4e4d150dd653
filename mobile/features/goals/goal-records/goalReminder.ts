import { DEFAULT_GOAL_REMINDER, type GoalReminder } from '#/features/notifications/reminders/goalReminders';
import {
  changeLocalPreferences,
  getLocalPreferences,
} from '#/features/notifications/reminders/localPreferences';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { requestNotificationPermissionOnlyAsync } from '#/lib/notifications/notificationPermission';
import { createTurns } from '#/lib/turns/createTurns';

const inTurn = createTurns();

export const getGoalReminder = async (goalInstanceId: string): Promise<GoalReminder> =>
  (await getLocalPreferences()).goalReminders[goalInstanceId] ?? DEFAULT_GOAL_REMINDER;

/** Resolves to false when notifications aren't allowed. The reminder is stored switched off then. */
export async function setGoalReminder(goalInstanceId: string, reminder: GoalReminder): Promise<boolean> {
  const isAllowed = !reminder.enabled || (await requestNotificationPermissionOnlyAsync()) === 'granted';
  await change(goalInstanceId, { ...reminder, enabled: reminder.enabled && isAllowed });
  return isAllowed;
}

/** For a goal that is gone. */
export const clearGoalReminder = (goalInstanceId: string) =>
  void change(goalInstanceId, null).catch((error: unknown) =>
    console.warn('[Goals] A reminder could not be called off:', error),
  );

const change = (goalInstanceId: string, reminder: GoalReminder | null) =>
  inTurn(async () => {
    const { [goalInstanceId]: before, ...others } = (await getLocalPreferences()).goalReminders;
    if (!before && !reminder) return;
    await changeLocalPreferences({
      goalReminders: reminder ? { ...others, [goalInstanceId]: reminder } : others,
    });
    void resyncLocalReminders('preferences');
  });
