import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import type { PlannedNotification } from '#/platform/notifications/notification';
import type { Glp1PlanEntry } from './doseReminder';
import type { MealReminder, MealReminderSlot } from './mealReminders';
import { REMINDERS_CHANNEL, type ReminderType } from './reminderTypes';
import type { ReminderSlot } from './workoutReminders';

export const DOSE_REMINDER_IDENTIFIER = 'glp1-dose-reminder';

const of = (type: ReminderType) => ({ data: { type }, channelId: REMINDERS_CHANNEL });

export const toWorkoutReminder = ({ identifier, date }: ReminderSlot): PlannedNotification => ({
  ...of('WorkoutReminder'),
  identifier,
  atMs: date.getTime(),
  title: getT()('Time to train'),
  body: getT()('Today is one of your workout days.'),
});

const MEAL_TITLES: Record<MealReminderSlot, Phrase> = {
  BREAKFAST: phrase('How was breakfast?'),
  LUNCH: phrase('How was lunch?'),
  DINNER: phrase('How was dinner?'),
};

export const toMealReminder = ({ identifier, date, slot }: MealReminder): PlannedNotification => ({
  ...of('MealReminder'),
  identifier,
  atMs: date.getTime(),
  title: getT()(MEAL_TITLES[slot]),
  body: getT()('Log it while you still know what was on the plate.'),
});

export const toDoseReminder = ({
  title,
  body,
  hour,
  minute,
  dayOfWeek,
}: Glp1PlanEntry): PlannedNotification => ({
  ...of('DoseReminder'),
  identifier: DOSE_REMINDER_IDENTIFIER,
  every: { hour, minute, weekday: dayOfWeek },
  title: getT()(title),
  body: getT()(body),
});
