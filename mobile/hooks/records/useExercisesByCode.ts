import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { useEffect, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';

/** These exercises of the device, by their codes. Empty until they are read. */
export function useExercisesByCode(codes: readonly string[]): ReadonlyMap<string, Exercise> {
  const [exercises, setExercises] = useState<ReadonlyMap<string, Exercise>>(new Map());
  const key = codes.join();
  useEffect(() => {
    let isWanted = true;
    getExercisesByCodes(key.split(',')).then(
      (found) => isWanted && setExercises(found),
      () => {}, // the codes stand in for the names
    );
    return () => {
      isWanted = false;
    };
  }, [key]);
  return exercises;
}
