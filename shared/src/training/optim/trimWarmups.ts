/*
 * Shortens a session in place by dropping warm-up sets one at a time, measuring the whole session
 * again before each removal. If it is still too long without any warm-ups, it stays so, and the
 * number removed is returned all the same.
 */
import { estimatedExerciseSeconds } from './estimateSeconds.ts';
import type { OptimExerciseProfile } from './profiles.ts';
import type { OptimExercise } from './types.ts';

/** Takes warm-up sets out until the time is enough: those of the main lifts last, the later ones first. */
export function trimWarmupsToStrengthBudget(
  exercises: readonly OptimExercise[],
  profiles: ReadonlyMap<string, OptimExerciseProfile>,
  budgetSeconds: number,
): number {
  const isTooLong = () =>
    exercises.reduce((sum, one) => sum + estimatedExerciseSeconds(one), 0) > budgetSeconds;
  const isPrimary = ({ code }: OptimExercise) => Number(profiles.get(code)?.isPrimaryLift ?? false);
  // The sort is stable, so the reversed order survives within both halves: of a main lift A
  // followed by B and C, the visit goes C, B, A.
  const visited = exercises.toReversed().sort((a, b) => isPrimary(a) - isPrimary(b));
  let removed = 0;
  for (const exercise of visited) {
    const before = exercise.sets.length;
    for (let place = warmupPlace(exercise); place >= 0 && isTooLong(); place = warmupPlace(exercise)) {
      exercise.sets.splice(place, 1);
    }
    const count = before - exercise.sets.length;
    removed += count;
    exercise.lostWarmups += count;
    // Numbers the remaining sets from 1 again, without gaps.
    exercise.sets = exercise.sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
    if (count > 0) {
      const sets = count === 1 ? 'set' : 'sets';
      exercise.trace.push(
        `${count} lower-priority warm-up ${sets} removed to fit the strength-stage duration budget`,
      );
    }
    if (!isTooLong()) break;
  }
  return removed;
}

const warmupPlace = ({ sets }: OptimExercise) => sets.findIndex(({ setType }) => setType === 'warmup');
