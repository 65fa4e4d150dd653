import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/training/exercises/search/searchWords';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';

import { findCatalogued } from '../understand/namesCatalogued.ts';

export interface TrainedExercise {
  code: string;
  name: string;
  /** In how many workouts it was. */
  count: number;
}

/** What somebody has trained, the most frequent first. */
export function listTrainedExercises(workouts: readonly Workout[]): TrainedExercise[] {
  const found = new Map<string, TrainedExercise>();
  for (const { workoutData = [] } of workouts) {
    for (const entry of workoutData) {
      const code = exerciseCodeOf(entry);
      const name = entry.exerciseName?.trim();
      if (!code || !name) continue;
      const known = found.get(code);
      found.set(code, { code, name, count: (known?.count ?? 0) + 1 });
    }
  }
  return [...found.values()].toSorted((a, b) => b.count - a.count);
}

const SHORT_NAMES: Readonly<Record<string, string>> = {
  rdl: 'romanian deadlift',
  ohp: 'overhead press',
  pullup: 'pull up',
  chinup: 'chin up',
  pushup: 'push up',
  benched: 'bench press',
  squatted: 'squat',
  deadlifted: 'deadlift',
  curled: 'curl',
};
/** These say nothing of an exercise alone: "how is my press" does, "how is my back" doesn't. */
const NO_NAMES = new Set(
  'up day back leg arm chest shoulder body full upper lower side front machine cable barbell dumbbell weight workout training exercise run walk ride step the a and for my one two'.split(
    ' ',
  ),
);

/** "Pushups" are push-ups. */
export const withoutShortNames = (text: string): string =>
  Object.entries(SHORT_NAMES).reduce(
    (said, [short, name]) => said.replace(new RegExp(`\\b${short}s?\\b`, 'g'), name),
    text.toLowerCase(),
  );

/** The exercise that a text names, by all or some of its words: "bench" is what the person benches most. */
export function findTrainedExercise(
  text: string,
  trained: readonly TrainedExercise[],
): TrainedExercise | undefined {
  const written = withoutShortNames(text);
  const said = new Set(normalizeExerciseNameCanonical(written).split(' '));
  const scored = trained.flatMap((exercise) => {
    const words = normalizeExerciseNameCanonical(exercise.name).split(' ');
    const heard = words.filter((word) => said.has(word));
    if (heard.every((word) => NO_NAMES.has(word))) return [];
    return { exercise, heard: heard.length, share: heard.length / words.length };
  });
  const found = scored.toSorted(
    (a, b) => b.heard - a.heard || b.exercise.count - a.exercise.count || b.share - a.share,
  )[0]?.exercise;
  // Whoever asks for the Arnold press doesn't mean the bench press.
  const meant = findCatalogued(written) ?? [];
  const words = normalizeExerciseNameCanonical(found?.name ?? '').split(' ');
  return meant.length < 2 || meant.every((word) => words.includes(word)) ? found : undefined;
}
