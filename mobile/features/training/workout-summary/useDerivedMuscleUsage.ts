import { summarizeMuscleUsage } from '@corvanta/shared/src/training/exercises/summarizeMuscleUsage';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useEffect, useState } from 'react';
import { getExercisesByCodes } from '#/db/exercises/localExercises';

interface UsedExercise {
  code: string;
  sets: readonly ExerciseSet[];
}

const NOTHING: readonly UsedExercise[] = [];
const MOST_KNOWN = 100;

/** By signature: what is typed into sets changes no muscle, so the same exercises stay the same list. */
const known = new Map<string, readonly UsedExercise[]>();

/** Which muscles a workout trains, by the device's catalogue. Empty until that is known. */
export function useDerivedMuscleUsage(
  workoutData: readonly WorkoutDataEntry[] | null | undefined,
  isEnabled: boolean,
): MuscleUsage[] {
  const used = isEnabled ? toUsedExercises(workoutData ?? []) : NOTHING;
  const [derived, setDerived] = useState<{ from: typeof used; muscles: MuscleUsage[] }>();
  useEffect(() => {
    if (used.length === 0) return;
    let isWanted = true;
    void deriveMuscles(used).then((muscles) => isWanted && setDerived({ from: used, muscles }));
    return () => {
      isWanted = false;
    };
  }, [used]);
  return derived?.from === used ? derived.muscles : [];
}

function toUsedExercises(entries: readonly WorkoutDataEntry[]): readonly UsedExercise[] {
  const used = entries.flatMap((entry): UsedExercise[] => {
    const code = exerciseCodeOf(entry);
    return code ? [{ code, sets: entry.exerciseData ?? [] }] : [];
  });
  if (used.length === 0) return NOTHING;
  const signature = used.map(({ code, sets }) => `${code}:${sets.map(kindOf).join('.')}`).join(',');
  const before = known.get(signature);
  if (before) return before;
  if (known.size > MOST_KNOWN) known.clear();
  known.set(signature, used);
  return used;
}

const kindOf = ({ setType, isDropsetStart }: ExerciseSet) =>
  (setType ?? 'normal') + (isDropsetStart ? '!' : '');

async function deriveMuscles(used: readonly UsedExercise[]): Promise<MuscleUsage[]> {
  try {
    const exercises = await getExercisesByCodes(used.map(({ code }) => code));
    return summarizeMuscleUsage(
      used.map(({ code, sets }) => ({ muscles: exercises.get(code)?.exerciseMuscles, sets })),
    );
  } catch {
    return []; // The page does without its picture.
  }
}
