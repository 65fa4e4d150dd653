import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { IS_ADDED } from './planMoves.ts';
import { isOnBar } from './withWholeBar.ts';

const FULL_RESTS: readonly (readonly [mostReps: number, seconds: number])[] = [
  [5, 180],
  [6, 150],
  [8, 90],
];
const HAS_OWN_PACE = /\b(?:rests?|breaks?|descansos?|between sets|speed)\b/i;

/** Heavy fives of a great lift need three minutes, unless somebody told how long they rest. */
export function withFullRests(
  entry: WorkoutDataEntry,
  exercise: Exercise | undefined,
  prompt: string,
): WorkoutDataEntry {
  const isGreat =
    exercise?.exerciseTags?.includes('COMPOUND') === true &&
    (isOnBar(exercise) || IS_ADDED.test(exercise.exerciseCode));
  if (!isGreat || entry.exerciseGroupType || entry.exerciseNotes || HAS_OWN_PACE.test(prompt)) return entry;
  const valueOf = (set: object, code: string) => Number(findMeasurement(set, code)?.measurementPlaceholder);
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) => {
      const [, full = 0] = FULL_RESTS.find(([most]) => valueOf(set, 'REPS') <= most) ?? [];
      return set.setType !== 'warmup' && valueOf(set, 'REST') < full ? withTarget(set, 'REST', full) : set;
    }),
  };
}
