import { findMeasurement } from '../measurements/measurementValue.ts';
import { progressionRepRange } from '../workout/progressionRepRange.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import { progressionDefaultRepRange } from './goals.ts';
import { type ExercisePrescription, progressionAdditionalData } from './progressionEntry.ts';
import type { ExerciseSession, PerformanceRecord } from './performanceHistory.ts';

export type RepRange = readonly [min: number, max: number];

/** Common ranges of repetitions. A person who does eight without a plan works up to eight. */
const USUAL_RANGES: readonly RepRange[] = [
  [1, 3],
  [3, 5],
  [5, 8],
  [8, 12],
  [12, 15],
  [15, 20],
  [20, 30],
];

export function prescribedRange(prescription: ExercisePrescription | undefined): RepRange | null {
  const { minReps, maxReps } = prescription ?? {};
  const min = minReps ?? maxReps;
  const max = maxReps ?? minReps;
  return min === undefined || max === undefined ? null : [Math.min(min, max), max];
}

export const plannedRange = (set: ExerciseSet): RepRange | null =>
  progressionRepRange(findMeasurement(set, 'REPS')?.measurementPlaceholder);

/** The range for an exercise without a plan: that of the last time, or the one that it matched. */
export function unplannedRange(
  lastSession: ExerciseSession | undefined,
  lastRecords: readonly PerformanceRecord[],
  fitnessGoals: readonly string[] | null | undefined,
): RepRange {
  const earlier = prescribedRange(progressionAdditionalData(lastSession?.entry).prescription);
  if (earlier) return earlier;
  const most = Math.max(0, ...lastRecords.map(({ reps }) => reps));
  return (
    (most > 0 ? USUAL_RANGES.find(([, max]) => most <= max) : undefined) ??
    progressionDefaultRepRange(fitnessGoals)
  );
}
