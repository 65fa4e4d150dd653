import { type DayStreak, readDayStreak } from '@corvanta/shared/src/streaks/readDayStreak';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { getWorkoutEndTimes } from './workoutStats';

/** The days in a row with a finished workout, with that of `andAtMs`, which may not be stored yet. */
export async function getDayStreak(today: string, andAtMs?: number): Promise<DayStreak> {
  const ended = [...(await getWorkoutEndTimes()), ...(andAtMs === undefined ? [] : [andAtMs])];
  return readDayStreak(
    ended.map((ms) => toLocalYmd(new Date(ms))),
    today,
  );
}
