import type { Lift } from '@corvanta/shared/src/body/calculators/strengthStandards.table';
import { getExerciseThumbnailUrl } from '@corvanta/shared/src/training/exercises/exerciseMedia';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { useUserGender } from '#/hooks/records/useUserGender';

export const LIFT_CODES: Record<Lift, string> = {
  squat: 'BARBELL.SQUAT',
  bench: 'BARBELL.BENCH.PRESS',
  deadlift: 'BARBELL.DEADLIFT',
};

/** The three lifts' pictures by code; null for one that the catalogue on this device lacks. */
export function useLiftPictures(): Readonly<Record<string, string | null>> {
  const gender = useUserGender();
  const [pictures, setPictures] = useState<Record<string, string | null>>({});
  useEffect(() => {
    let isShown = true;
    const codes = Object.values(LIFT_CODES);
    getExercisesByCodes(codes).then(
      (exercises) => {
        if (!isShown) return;
        const found = codes.map((code) => {
          const exercise = exercises.get(normalizeCode(code));
          return [code, exercise ? getExerciseThumbnailUrl(exercise, gender) : null] as const;
        });
        setPictures(Object.fromEntries(found));
      },
      () => {},
    );
    return () => {
      isShown = false;
    };
  }, [gender]);
  return pictures;
}
