import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { CanonicalProgram } from './CanonicalProgram.ts';

/** The training maxes that a finished import tells, by exercise. The first one of each counts. */
export const listTrainingMaxes = ({ programWeeks }: CanonicalProgram): Record<string, number> =>
  Object.fromEntries(
    programWeeks
      .flatMap((week) => (week.workoutProgramDays ?? []).flatMap((day) => day.workoutData ?? []))
      .flatMap(({ exerciseCode, trainingMaxKg }) =>
        exerciseCode && trainingMaxKg ? [[normalizeCode(exerciseCode), trainingMaxKg] as const] : [],
      )
      .toReversed(),
  );
