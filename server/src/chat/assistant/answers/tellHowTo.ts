import { exerciseName } from '@corvanta/shared/src/localization/phrase';
import { listVisibleExercises } from '../../../training/exercises/ownExercises.ts';
import { findNamedExercises } from '../../../training/generation/words/findNamedExercises.ts';
import { toEnglishRequest } from '../../../understanding/toEnglishRequest.ts';
import { toLink } from '../../../utils/toLink.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Said } from '../understand.ts';

/** Each exercise has a page that shows it. */
export function tellHowTo({ rows, userId, t }: Asker, { own, text }: Said): Answer {
  const exercises = listVisibleExercises(rows, userId);
  const [named] = [toEnglishRequest(own), text].flatMap((said) =>
    findNamedExercises(said.toLowerCase(), exercises),
  );
  if (!named) return { text: t('Each exercise shows on its page how it is done. Look for it in Train.') };
  const { exerciseName: name, exerciseCode } = named.exercise;
  return {
    text: t('{exercise}, step by step: {link}', {
      exercise: t(exerciseName(name)),
      link: toLink('e', exerciseCode),
    }),
    // As they call it, any kind of lunge is meant.
    leaves: [{ about: 'exercise', name: named.words.replace(/^(?:an?|the) /, '') }],
  };
}
