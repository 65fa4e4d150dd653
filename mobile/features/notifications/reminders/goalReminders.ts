import type { SundayFirst } from '@corvanta/shared/src/utils/weekday';
import { getT } from '#/lib/localization/chosenLanguage';
import type { PlannedNotification } from '#/platform/notifications/notification';
import { parseReminderTime } from './parseReminderTime';
import { REMINDERS_CHANNEL, type ReminderType } from './reminderTypes';

export interface GoalReminder {
  /** The goal's. */
  name: string;
  enabled: boolean;
  /** "HH:MM". */
  time: string;
  days: readonly SundayFirst[];
}

export const DEFAULT_GOAL_REMINDER: GoalReminder = { name: '', enabled: false, time: '20:00', days: [] };

export const GOAL_REMINDER_IDENTIFIER_PREFIX = 'goal-reminder-';

const TYPE: ReminderType = 'GoalReminder';

/** One for each day of the week that was chosen, or a single one for every day. */
export function buildGoalReminders(reminders: Readonly<Record<string, GoalReminder>>): PlannedNotification[] {
  const t = getT();
  return Object.entries(reminders).flatMap(([goalInstanceId, { name, enabled, time, days }]) => {
    const clock = enabled ? parseReminderTime(time) : null;
    if (!clock) return [];
    const weekdays = new Set(days).size === 7 ? [undefined] : [...new Set(days)];
    return weekdays.map((weekday) => ({
      identifier: `${GOAL_REMINDER_IDENTIFIER_PREFIX}${goalInstanceId}-${weekday ?? 'daily'}`,
      title: name,
      body: t('A moment for your goal.'),
      channelId: REMINDERS_CHANNEL,
      data: { type: TYPE, deepLinkData: goalInstanceId },
      every: { ...clock, weekday },
    }));
  });
}
