import {
  resolveBarKind,
  resolvePlateLoadingMode,
} from '@corvanta/shared/src/training/equipment/plateLoading';
import { getKnownExercise, useKnownExercise } from '#/hooks/records/useKnownExercise';

type Code = string | null | undefined;

export const useExercisePlateLoadingMode = (exerciseCode: Code) =>
  resolvePlateLoadingMode(useKnownExercise(exerciseCode));

/** The kind of bar of an exercise, if it was looked up before. The cells of a visible card have done that. */
export const getKnownBarKind = (exerciseCode: Code) => resolveBarKind(getKnownExercise(exerciseCode));
