import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';

export const toCode = ({ exerciseCode }: ExerciseListItem) => normalizeCode(exerciseCode);

/** Adds the exercise at the end, or takes it out. */
export const togglePick = (picks: readonly ExerciseListItem[], exercise: ExerciseListItem) => {
  const others = picks.filter((pick) => toCode(pick) !== toCode(exercise));
  return others.length < picks.length ? others : [...picks, exercise];
};

export const hasCode = (exercises: readonly ExerciseListItem[], exerciseCode: string) =>
  exercises.some((exercise) => toCode(exercise) === exerciseCode);
