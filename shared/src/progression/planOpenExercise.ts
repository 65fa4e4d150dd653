import { isUntouchedSingleSet, targetSets } from '../workout/historyTargets.ts';
import { addSet } from '../workout/editSets.ts';
import type { WorkoutDataEntry } from '../workout/Workout.ts';
import { withCompletedSets } from '../workout/withCompletedSets.ts';
import { projectExerciseProgression } from './guideExercise.ts';
import { exerciseSessions, withChosenCode } from './performanceHistory.ts';
import type { ProgressionContext } from './ProgressionContext.ts';

/**
 * Writes what is planned into the open sets of the workout in progress. An exercise that was only just added takes
 * over how many sets it had the last time.
 */
export function planOpenExercise(entry: WorkoutDataEntry, context: ProgressionContext): WorkoutDataEntry {
  const asBefore = withSetsOfLastTime(entry, context);
  const planned = projectExerciseProgression(asBefore, context);
  if (planned === asBefore) return entry;
  const { exerciseData = [], ...rest } = planned;
  return withCompletedSets({ ...rest, exerciseData: entry.exerciseData ?? [] }, exerciseData);
}

function withSetsOfLastTime(entry: WorkoutDataEntry, context: ProgressionContext): WorkoutDataEntry {
  if (!isUntouchedSingleSet(entry.exerciseData ?? [])) return entry;
  const [last] = exerciseSessions(withChosenCode(entry), context);
  const more = targetSets(last?.entry.exerciseData ?? []).slice(1);
  return more.reduce((current) => addSet(current), entry);
}
