import { atClockTime, parseClockTime } from '@corvanta/shared/src/utils/clockTime';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { ReminderSlot } from './workoutReminders';

/** The meals that have reminders. Snacks have none. */
export const MEAL_REMINDER_SLOTS = ['BREAKFAST', 'LUNCH', 'DINNER'] as const;
export type MealReminderSlot = (typeof MEAL_REMINDER_SLOTS)[number];

/** "HH:MM", or null for none. */
export type MealReminderTimes = Readonly<Record<MealReminderSlot, string | null>>;

export const MEAL_REMINDER_IDENTIFIER_PREFIX = 'meal-reminder-';
const WINDOW_DAYS = 7;

export interface MealReminder extends ReminderSlot {
  slot: MealReminderSlot;
}

interface LoggedMeal {
  entryDate: string;
  mealSlot: string;
}

/** The reminders of the coming days, but for the meals that are logged already. */
export function buildMealReminders(
  times: MealReminderTimes,
  logged: readonly LoggedMeal[],
  now: Date,
): MealReminder[] {
  const loggedMeals = new Set(logged.map(({ entryDate, mealSlot }) => `${entryDate} ${mealSlot}`));
  return MEAL_REMINDER_SLOTS.flatMap((slot) => {
    const time = parseClockTime(times[slot]);
    if (!time) return [];
    return Array.from({ length: WINDOW_DAYS }, (_, daysAhead) => atClockTime(now, daysAhead, time))
      .filter((date) => date > now && !loggedMeals.has(`${toLocalYmd(date)} ${slot}`))
      .map((date) => ({
        identifier: `${MEAL_REMINDER_IDENTIFIER_PREFIX}${slot.toLowerCase()}-${toLocalYmd(date)}`,
        date,
        slot,
      }));
  });
}
