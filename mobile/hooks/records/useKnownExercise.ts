import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect } from 'react';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { observeExerciseChanges } from '#/db/exercises/observeExerciseChanges';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useStorePart } from '../useStorePart';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Code = string | null | undefined;

/** Null for those that the device doesn't have. */
const known = createExternalStore<ReadonlyMap<string, Exercise | null>>({ initialValue: new Map() });
const asked = new Set<string>();

/** An exercise that a shown card has asked for. */
export const getKnownExercise = (exerciseCode: Code) =>
  known.getSnapshot().get(normalizeCode(exerciseCode)) ?? undefined;

/** The device's record of an exercise, or undefined until it has been read. Many callers share one read. */
export function useKnownExercise(exerciseCode: Code): Exercise | undefined {
  const code = normalizeCode(exerciseCode);
  const exercise = useStorePart(known, (exercises) => exercises.get(code));
  const isMissing = exercise === null;
  useEffect(() => {
    void read(code);
    // On a new device people may be training before its exercises have arrived.
    return isMissing ? observeExerciseChanges().subscribe(() => void read(code)) : undefined;
  }, [code, isMissing]);
  return exercise ?? undefined;
}

async function read(code: string) {
  if (!code || asked.has(code)) return;
  asked.add(code);
  const exercise = (await getExerciseByCode(code).catch(reportUnexpected)) ?? null;
  if (!exercise) asked.delete(code);
  if (known.getSnapshot().get(code) === exercise) return;
  if (found.size === 0) setTimeout(tellFound);
  found.set(code, exercise);
}

/** A page of cards asks for a hundred at once, and React gives up on a page that is drawn anew for each of them. */
const found = new Map<string, Exercise | null>();

function tellFound() {
  known.update((exercises) => new Map([...exercises, ...found]));
  found.clear();
}
