import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { createOfflineWorkoutFromTemplate } from '../workout/log/createOfflineWorkoutFromTemplate.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';
import { getOrderedProgramDays, getProgramDayOrdinalFromWorkoutInfo } from './programDays.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/**
 * How the next day that has an exercise plans it, after a finished day of the program. It is open, as it will be when that
 * day is started. Undefined for an exercise that doesn't come again.
 */
export function nextPlannedExercise(
  program: WorkoutProgram | null | undefined,
  { lastCompletedDay }: ProgramProgress,
  { weekNumber, dayNumber }: Workout,
): (exerciseCode: string) => WorkoutDataEntry | undefined {
  const days = getOrderedProgramDays(program);
  const finished = getProgramDayOrdinalFromWorkoutInfo(days, weekNumber, dayNumber) ?? 0;
  const ahead = days.slice(Math.max(finished, lastCompletedDay ?? 0));
  return (exerciseCode) => {
    const isWanted = (entry: WorkoutDataEntry) => exerciseCodeOf(entry) === normalizeCode(exerciseCode);
    const next = ahead.find(({ day }) => day.workoutData?.some(isWanted))?.day;
    return next && createOfflineWorkoutFromTemplate(next, ANY_RECORD).workoutData?.find(isWanted);
  };
}

/** Only the exercises are read of the log that would be started. */
const ANY_RECORD = { workoutId: '', nowMs: 0 };
