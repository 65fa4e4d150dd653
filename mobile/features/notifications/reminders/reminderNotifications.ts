import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import type { PlannedNotification } from '#/platform/notifications/notification';
import type { Glp1PlanEntry } from './doseReminder';
import type { FastingPlanEntry } from './fastingReminders';
import type { MealReminder, MealReminderSlot } from './mealReminders';
import { REMINDERS_CHANNEL, type ReminderType } from './reminderTypes';
import type { StreakReminder } from './streakReminder';
import type { ReminderSlot } from './workoutReminders';

export const DOSE_REMINDER_IDENTIFIER = 'glp1-dose-reminder';

const of = (type: ReminderType) => ({ data: { type }, channelId: REMINDERS_CHANNEL });

/** For the locked screen of a phone that may be lost. */
export const withoutNames = (reminder: PlannedNotification): PlannedNotification => ({
  ...reminder,
  title: getT()('You have a reminder. Sign in to see it.'),
  body: '',
});

export function toWorkoutReminder({ identifier, date }: ReminderSlot): PlannedNotification {
  const t = getT();
  return {
    ...of('WorkoutReminder'),
    identifier,
    atMs: date.getTime(),
    title: t('Time to train'),
    body: t('Today is one of your workout days.'),
  };
}

/** As new people are told that it would come. */
export function toStreakReminder({ identifier, date, days }: StreakReminder): PlannedNotification {
  const t = getT();
  return {
    data: { type: 'StreakAtRisk' },
    channelId: 'streak',
    identifier,
    atMs: date.getTime(),
    title: t('Your streak is at risk 🔥'),
    body: t('Work out today to keep your {count}-day streak alive!', { count: days }),
  };
}

const MEAL_TITLES: Record<MealReminderSlot, Phrase> = {
  BREAKFAST: phrase('How was breakfast?'),
  LUNCH: phrase('How was lunch?'),
  DINNER: phrase('How was dinner?'),
};

export function toMealReminder({ identifier, date, slot }: MealReminder): PlannedNotification {
  const t = getT();
  return {
    ...of('MealReminder'),
    identifier,
    atMs: date.getTime(),
    title: t(MEAL_TITLES[slot]),
    body: t('Log it while you still know what was on the plate.'),
  };
}

export function toFastingReminder({
  identifier,
  title,
  body,
  hour,
  minute,
}: FastingPlanEntry): PlannedNotification {
  const t = getT();
  return { ...of('FastingReminder'), identifier, every: { hour, minute }, title: t(title), body: t(body) };
}

export function toDoseReminder({ title, body, hour, minute, dayOfWeek }: Glp1PlanEntry): PlannedNotification {
  const t = getT();
  return {
    ...of('DoseReminder'),
    identifier: DOSE_REMINDER_IDENTIFIER,
    every: { hour, minute, weekday: dayOfWeek },
    title: t(title),
    body: t(body),
  };
}
