import { type DayStreak, readDayStreak } from '@corvanta/shared/src/training/streaks/readDayStreak';
import { getTrainedDays } from './getTrainedDays';

/** The days in a row up to this one, on which a workout has just ended that may not be stored yet. */
export const getDayStreakWith = async (day: string): Promise<DayStreak> =>
  readDayStreak([...(await getTrainedDays()), day], day);
