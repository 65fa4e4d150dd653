import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { putDoableFirst } from '@corvanta/shared/src/training/optim/putDoableFirst';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { getCachedRelatedCodes, getExerciseByCode, getExercisesByCodes } from '#/db/exercises/localExercises';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { createTurns } from '#/lib/turns/createTurns';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_RELATED = 16;
const LATEST_MS = 250;

/** What may be done in an exercise's place, as far as the device knows it. What the person has equipment for comes first. */
export async function findRelatedExercises(
  exercise: ExerciseListItem & Pick<Exercise, 'recommendedExerciseCodes' | 'relatedExerciseCodes'>,
  excludeCodes: readonly string[] = [],
): Promise<Exercise[]> {
  const ownCode = normalizeCode(exercise.exerciseCode);
  const held = getCachedRelatedCodes(exercise);
  const stored = held.length > 0 ? undefined : await getExerciseByCode(ownCode);
  const codes = (stored ? getCachedRelatedCodes(stored) : held)
    .filter((code) => code !== ownCode && !excludeCodes.includes(code))
    .slice(0, MOST_RELATED);
  if (codes.length === 0) return [];
  const found = await getExercisesByCodes(codes);
  const related = codes.flatMap((code) => found.get(code) ?? []);
  return putDoableFirst(related, workoutWishes.getSnapshot());
}

const inTurn = createTurns();

/** Runs a look-up when the app is idle, after those of the other rows. Returns how to drop it before that. */
export function lookUpWhenIdle(lookUp: () => Promise<unknown>): () => void {
  const task = scheduleIdleTask(() => {
    void inTurn(async () => {
      await lookUp().catch(reportUnexpected);
      await new Promise((resolve) => setTimeout(resolve, 0));
    });
  }, LATEST_MS);
  return task.cancel;
}
