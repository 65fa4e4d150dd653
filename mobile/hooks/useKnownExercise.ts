import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect } from 'react';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useStorePart } from './useStorePart';

type Code = string | null | undefined;

const known = createExternalStore<ReadonlyMap<string, Exercise>>({ initialValue: new Map() });
const asked = new Set<string>();

/** An exercise that a shown card has asked for. */
export const getKnownExercise = (exerciseCode: Code) => known.getSnapshot().get(normalizeCode(exerciseCode));

/** The device's record of an exercise, or undefined until it has been read. Many callers share one read. */
export function useKnownExercise(exerciseCode: Code): Exercise | undefined {
  const code = normalizeCode(exerciseCode);
  useEffect(() => void read(code), [code]);
  return useStorePart(known, (exercises) => exercises.get(code));
}

async function read(code: string) {
  if (!code || asked.has(code)) return;
  asked.add(code);
  const exercise = await getExerciseByCode(code).catch(() => undefined);
  if (exercise) known.update((exercises) => new Map(exercises).set(code, exercise));
  else asked.delete(code); // the next card asks again
}
