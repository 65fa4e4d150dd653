import { createExerciseCatalogSearch } from '@corvanta/shared/src/training/exercises/search/createExerciseCatalogSearch';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { stem, wordsOf } from '@corvanta/shared/src/text/foodWords';
import { normalizeSpoken } from '@corvanta/shared/src/text/spoken/normalizeSpoken';
import { expandExerciseShorthand } from '@corvanta/shared/src/voice/phrases/workout/resolveWorkoutExercise';
import { VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { listVoiceMatchExercises, type VoiceMatchExercise } from '#/db/exercises/listVoiceMatchExercises';
import { getExerciseByCode } from '#/db/exercises/localExercises';

/** What the search finds must share this much of the words, or it guesses. */
const LEAST_SHARE = 0.6;

/** The exercise of the catalogue that a spoken name means. */
export async function findSpokenExercise(spoken: string): Promise<Exercise> {
  const found = createSpokenSearch(await listVoiceMatchExercises())(spoken);
  const record = found && (await getExerciseByCode(found.exerciseCode));
  if (!record) throw new VoiceRefusal(phrase('I know no exercise called "{name}".', { name: spoken }));
  return record;
}

/** Finds the exercise that a name means, if it is one of these. */
export function createSpokenSearch(known: readonly VoiceMatchExercise[]) {
  const search = createExerciseCatalogSearch(
    known.map((exercise) => {
      // What is said has its numbers as numerals: "2 arm row".
      const alternateNames = [...(exercise.alternateNames ?? []), normalizeSpoken(exercise.exerciseName)];
      const exerciseTranslations = alternateNames.map((exerciseName) => ({ exerciseName }));
      return { ...exercise, alternateNames, exerciseTranslations };
    }),
  );
  return (spoken: string): VoiceMatchExercise | undefined => {
    const name = expandExerciseShorthand(spoken);
    return search(name, 10).find((exercise) => isMeant(name, exercise));
  };
}

function isMeant(name: string, { exerciseName, alternateNames = [] }: VoiceMatchExercise): boolean {
  const words = wordsOf(stem(name));
  return [exerciseName, ...alternateNames].some((one) => {
    const known = wordsOf(stem(expandExerciseShorthand(one)));
    return words.filter((word) => known.includes(word)).length / words.length >= LEAST_SHARE;
  });
}
