import { readDayStreak } from '@corvanta/shared/src/training/streaks/readDayStreak';
import { atClockTime } from '@corvanta/shared/src/utils/clockTime';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { ReminderSlot } from './workoutReminders';

export const STREAK_REMINDER_IDENTIFIER = 'streak-at-risk';

/** Whoever trains four days a week would otherwise be called out of their rest each Sunday. */
const SHORTEST_STREAK = 5;
const EVENING = { hour: 18, minute: 12 };
/** Days of rest last no longer, even around a Monday. */
const DAYS_AHEAD = 6;

export interface StreakReminder extends ReminderSlot {
  days: number;
}

/** Comes on the evening of the first day without a workout that would end the streak. */
export function buildStreakReminder(trainedDays: readonly string[], now: Date): StreakReminder | null {
  for (let daysAhead = 0; daysAhead < DAYS_AHEAD; daysAhead += 1) {
    const date = atClockTime(now, daysAhead, EVENING);
    const { days, restDaysLeft, trainedToday } = readDayStreak(trainedDays, toLocalYmd(date));
    if (days < SHORTEST_STREAK) return null;
    if (!trainedToday && restDaysLeft === 0)
      return date > now ? { identifier: STREAK_REMINDER_IDENTIFIER, date, days } : null;
  }
  return null;
}

/** Two calls to train on one evening are one too many. */
export const isTakenOver = ({ date }: ReminderSlot, streak: StreakReminder | null): boolean =>
  streak !== null && date.getHours() >= EVENING.hour && toLocalYmd(date) === toLocalYmd(streak.date);
