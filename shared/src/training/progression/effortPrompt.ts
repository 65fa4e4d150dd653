import { isProgressionSet, plannedRir } from './progressionSets.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { parseAdditionalData } from '../workout/workoutDataTypes.ts';

/** Asks how hard a set was that has a planned effort. */
export interface EffortPrompt {
  setNumber: number;
  targetRpe: number;
}

/** With no more sets than these, an answer would tell little. */
const EFFORT_PROMPT_MIN_SETS = 2;

/** The exercise's key in the stored record. Two entries of the same exercise share it. */
export function effortPromptExerciseKey(entry: WorkoutDataEntry): string {
  const selected = parseAdditionalData(entry)?.selectedExerciseCode;
  const code = typeof selected === 'string' ? selected : entry.exerciseCode;
  return normalizeCode(code);
}

export const lastProgressionSetNumber = (entry: WorkoutDataEntry) =>
  entry.exerciseData?.findLast(isProgressionSet)?.setNumber ?? null;

/** The question to ask after this set was completed: once an exercise, after its last working set. */
export function effortPromptFor(
  entry: WorkoutDataEntry,
  setNumber: number,
  isAsked: boolean,
): EffortPrompt | null {
  const sets = (entry.exerciseData ?? []).filter(isProgressionSet);
  const [before, last] = sets.slice(-2);
  if (isAsked || sets.length <= EFFORT_PROMPT_MIN_SETS || !before || !last) return null;
  if (last.setNumber !== setNumber || !last.setCompleted || !before.setCompleted) return null;
  if (last.setType === 'failure' || readNumber(findMeasurement(last, 'RPE')?.measurementValue) !== null)
    return null;
  const rir = plannedRir(last);
  return rir === null ? null : { setNumber, targetRpe: 10 - rir };
}
