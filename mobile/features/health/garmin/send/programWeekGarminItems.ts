import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import type { GarminWeekItem } from './GarminJob';

/** The most that one send carries. */
const GARMIN_BATCH_MAX = 14;

export interface ProgramWeekDay {
  isWorkout: boolean;
  workoutId?: string | null | undefined;
  dayNumber?: number | null | undefined;
}

/** A program week's workouts with their days, the first of them on `firstDay`. */
export function programWeekGarminItems(days: readonly ProgramWeekDay[], firstDay: string): GarminWeekItem[] {
  const workouts = days
    .flatMap(({ isWorkout, workoutId, dayNumber }) =>
      isWorkout && workoutId ? [{ workoutId, dayNumber }] : [],
    )
    .map(({ workoutId, dayNumber }, place) => ({ workoutId, dayNumber: dayNumber ?? place + 1 }))
    .toSorted((a, b) => a.dayNumber - b.dayNumber);
  const first = workouts[0]?.dayNumber ?? 0;
  return workouts
    .slice(0, GARMIN_BATCH_MAX)
    .map(({ workoutId, dayNumber }) => ({ workoutId, date: addDaysYmd(firstDay, dayNumber - first) }));
}
