import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import { isAgainstClock } from '../workout/isAgainstClock.ts';
import { progressionRepRange } from '../workout/progressionRepRange.ts';
import type { ExerciseSession } from './performanceHistory.ts';
import { DAY_MS, HISTORY_DAYS } from './performanceModel.ts';
import { isBodyweightRepsSet } from './progressionSets.ts';

export interface LadderStep {
  kind: 'hold' | 'add-set' | 'reps-ladder';
  reps: number;
  /** How many workouts it rests on. */
  sessions: number;
}

/** The next rung of an exercise without weights: one repetition more, until the target is reached in every set. */
export function bodyweightLadder(
  sessions: readonly ExerciseSession[],
  now: number,
  targetReps: number,
): LadderStep | null {
  const recent = sessions.filter(
    ({ isExcluded, completedAt, entry }) =>
      !isExcluded && !isAgainstClock(entry) && completedAt >= now - HISTORY_DAYS * DAY_MS,
  );
  const last = recent.map(({ entry }) => doneSets(entry.exerciseData ?? [])).find((sets) => sets.length > 0);
  if (!last) return null;

  const minimums = last.flatMap(({ minReps }) => minReps ?? []);
  const step = (kind: LadderStep['kind'], reps: number) => ({ kind, reps, sessions: recent.length });
  if (last.some(({ reps, minReps }) => minReps !== undefined && reps < minReps)) {
    return step('hold', Math.min(targetReps, ...minimums));
  }
  const fewest = Math.min(...last.map(({ reps }) => reps));
  return fewest >= targetReps ? step('add-set', targetReps) : step('reps-ladder', fewest + 1);
}

const doneSets = (sets: NonNullable<ExerciseSession['entry']['exerciseData']>) =>
  sets.flatMap((set) => {
    const cell = findMeasurement(set, 'REPS');
    const reps = Math.trunc(readNumber(cell?.measurementValue) ?? 0);
    if (!set.setCompleted || !isBodyweightRepsSet(set) || reps <= 0) return [];
    return { reps, minReps: progressionRepRange(cell?.measurementPlaceholder)?.[0] };
  });
