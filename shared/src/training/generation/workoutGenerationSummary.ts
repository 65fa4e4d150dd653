/*
 * Gives the line shown after a workout was generated or updated. Text from the server wins if
 * anything is left of it after trimming; otherwise the line is built from the title and the number
 * of exercises.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import type { Workout } from '../workout/Workout.ts';
import { getNetExerciseCount } from '../workout/workoutDataTypes.ts';

export type GenerationMode = 'generated' | 'updated';

/** Null for an empty text. */
export const normalizeWorkoutGenerationSummary = (text: string | null | undefined) => text?.trim() || null;

/** What came of a description, in a line. */
export function buildWorkoutGenerationSummary(
  { workoutTitle, workoutData }: Pick<Workout, 'workoutTitle' | 'workoutData'>,
  mode: GenerationMode = 'generated',
): Phrase {
  const count = getNetExerciseCount(workoutData);
  const values = {
    title: workoutTitle?.trim() || phrase('Workout'),
    exercises: count === 1 ? phrase('1 exercise') : phrase('{count} exercises', { count }),
  };
  // Two whole sentences, as the advice at their end differs along with the verb.
  return mode === 'updated'
    ? phrase('{title} updated with {exercises}. Review the changes before saving or starting.', values)
    : phrase('{title} generated with {exercises}. Review it before saving or starting.', values);
}

/** The server's own words, or else ours. */
export function resolveWorkoutGenerationSummary(
  serverSummary: string | null | undefined,
  workout: Pick<Workout, 'workoutTitle' | 'workoutData'>,
  mode: GenerationMode = 'generated',
): Phrase {
  const summary = normalizeWorkoutGenerationSummary(serverSummary);
  // A summary of blanks has become null by now and so leads to the built one.
  return summary ? phraseFromData(summary) : buildWorkoutGenerationSummary(workout, mode);
}
