import { resolveBarKind, resolvePlateLoadingMode } from '@corvanta/shared/src/exercises/plateLoading';
import { getKnownExercise, useKnownExercise } from '#/hooks/useKnownExercise';

type Code = string | null | undefined;

export const useExercisePlateLoadingMode = (exerciseCode: Code) =>
  resolvePlateLoadingMode(useKnownExercise(exerciseCode));

/** The bar of an exercise whose plates were asked for before, as the cells of a shown card have. */
export const getKnownBarKind = (exerciseCode: Code) => resolveBarKind(getKnownExercise(exerciseCode));
