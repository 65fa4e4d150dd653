import { atClockTime, formatClockTime } from '@corvanta/shared/src/utils/clockTime';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { isSundayFirst, type SundayFirst, sundayFirstOf } from '@corvanta/shared/src/utils/weekday';
import { parseReminderTime } from './parseReminderTime';

export const WORKOUT_REMINDER_IDENTIFIER_PREFIX = 'workout-reminder-';
export const WORKOUT_REMINDER_WINDOW_DAYS = 7;

export interface WorkoutReminderSettings {
  /** "HH:MM". */
  reminderTime: string;
  reminderDays: readonly SundayFirst[];
}

/** One reminder. Its identifier names the day, so that planning the day again replaces it. */
export interface ReminderSlot {
  identifier: string;
  date: Date;
}

interface Window extends WorkoutReminderSettings {
  now?: Date;
  windowDays?: number;
  trainedToday?: boolean;
}

/** The reminders of the coming days, in order. If the person has trained today, the next one is tomorrow. */
export function buildWorkoutReminderSlots({
  reminderTime,
  reminderDays,
  now = new Date(),
  windowDays = WORKOUT_REMINDER_WINDOW_DAYS,
  trainedToday = false,
}: Window): ReminderSlot[] {
  const time = parseReminderTime(reminderTime);
  if (!time) return [];
  const days = new Set(reminderDays.filter(isSundayFirst));
  return Array.from({ length: windowDays }, (_, daysAhead) => atClockTime(now, daysAhead, time))
    .filter(
      (date, daysAhead) => days.has(sundayFirstOf(date)) && (daysAhead > 0 || (!trainedToday && date > now)),
    )
    .map((date) => ({ identifier: `${WORKOUT_REMINDER_IDENTIFIER_PREFIX}${toLocalYmd(date)}`, date }));
}

const MINUTES_STEP = 15;

/** Suggests reminders after a workout: that weekday in addition, at about that time. */
export function suggestWorkoutReminderDefaults(
  at: Date,
  days: readonly SundayFirst[],
): WorkoutReminderSettings {
  const day = sundayFirstOf(at);
  return {
    reminderDays: days.includes(day) ? days : [...days, day].toSorted((a, b) => a - b),
    reminderTime: formatClockTime(at.getHours(), at.getMinutes() - (at.getMinutes() % MINUTES_STEP)),
  };
}
