import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { defaultIncrementForExercise } from '@corvanta/shared/src/training/progression/defaultIncrement';
import type { LoadSteps } from '@corvanta/shared/src/training/progression/loadSteps';
import type { ProgramWeek } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useCallback, useEffect, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { useWorkoutProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { useAuth } from '#/lib/session/useAuth';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const NONE: ReadonlyMap<string, Exercise> = new Map();

/** By how much the week's exercises get heavier at a time: as the person settled it, else as their equipment allows. */
export function useLoadSteps(week: ProgramWeek | undefined): (entry: WorkoutDataEntry) => LoadSteps {
  const { measurementSystem } = useAuth();
  const { account } = useWorkoutProgressionAccount();
  const [exercises, setExercises] = useState(NONE);
  useEffect(() => {
    let isWanted = true;
    const entries = (week?.workoutProgramDays ?? []).flatMap((day) => day.workoutData ?? []);
    const codes = new Set(entries.map(({ exerciseCode }) => normalizeCode(exerciseCode)));
    void getExercisesByCodes([...codes].filter(Boolean))
      .then((found) => {
        if (isWanted) setExercises(found);
      })
      .catch(reportUnexpected); // the usual step does
    return () => {
      isWanted = false;
    };
  }, [week]);
  return useCallback(
    ({ exerciseCode }) =>
      defaultIncrementForExercise(
        exercises.get(normalizeCode(exerciseCode)) ?? { exerciseCode: exerciseCode ?? '' },
        measurementSystem,
        { incrementOverridesKg: account.incrementOverridesKg, accountIncrementKg: account.incrementKg },
      ),
    [account, exercises, measurementSystem],
  );
}
