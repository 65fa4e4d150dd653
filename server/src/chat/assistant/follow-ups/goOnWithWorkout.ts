import { listVisibleExercises } from '../../../training/exercises/ownExercises.ts';
import { readRequestWords } from '../../../training/generation/words/readRequestWords.ts';
import { toEnglishRequest } from '../../../understanding/toEnglishRequest.ts';
import type { Answer, MadeWorkout } from '../Answer.ts';
import { tellMade } from '../answers/suggestTraining.ts';
import type { Asker } from '../Asker.ts';
import { namesCatalogued } from '../understand/namesCatalogued.ts';
import { readSubject } from '../understand/readSubject.ts';
import type { Further } from './Further.ts';
import { weighFurther } from './weighFurther.ts';

/** So many are left out of the next one, and after them the first is new again. */
const REMEMBERED = 2;

/** Changes a workout that was made, or makes another. Each is a new workout: the one before stays where its link leads. */
export function goOnWithWorkout(asker: Asker, thread: MadeWorkout, further: Further): Answer | null {
  const { userId, t } = asker;
  const { own, text, wish } = further;
  const { likely, isSaid } = weighFurther(further);
  // Pain that no exercise brings needs another answer than a workout.
  if (wish.kind === 'care' && !(isSaid('change') && namesCatalogued(text))) return null;
  const { others, ...mine } = thread;
  const isMeant = others !== undefined && YES.test(text.trim());
  const isChange = isSaid('change') && likely('workout') >= likely('mealPlan');
  const isOther = isSaid('other') && likely('other') > likely('change');
  if (isSaid('others') && (isChange || isOther) && !isMeant)
    return {
      text: t('Yours stays as it is. Shall I change it, too?'),
      leaves: [{ ...mine, others: own }],
    };
  if (isOther) {
    const before = [...(thread.before ?? []), thread.workoutId].slice(-REMEMBERED);
    return tellMade(asker, { said: thread.said, before }, (maker) =>
      maker.makeAnother(userId, before, thread.said, t),
    );
  }
  if (!isMeant && !isChange && !tellsOnlyHow(asker, text)) return null;
  const change = isMeant && !isChange ? others : toPrompt(asker, own);
  const said = [...thread.said, change];
  return tellMade(asker, { ...mine, said }, (maker) =>
    maker.make(
      userId,
      { prompt: change, sourceWorkoutId: thread.workoutId },
      { speak: t, saidBefore: thread.said },
    ),
  );
}

const YES = /^(?:yes|yep|yeah|sure|ok|okay|please|do it|s[ií]|claro|va|dale)\b/i;

/** "Uy no, más corta" is as much English as Spanish. */
export const toPrompt = ({ language }: Asker, own: string) =>
  language === 'es' && toEnglishRequest(own) === own ? toEnglishRequest(`y ${own}`) : own;

const IS_NEW = /\b(?:workout|session|routine|training|rutina|entrenamiento)\b/i;

/** "20 minutes" is a wish for a workout that names nothing to train. */
export function tellsOnlyHow({ rows, userId }: Asker, text: string): boolean {
  if (readSubject(text) !== 'workout' || IS_NEW.test(text)) return false;
  const { split, kind, wishes, buckets, muscleGroups, wanted } = readRequestWords(
    text,
    listVisibleExercises(rows, userId),
  );
  const isOfKind = split ?? kind ?? wishes.goal ?? wishes.grouping;
  return !isOfKind && [buckets, muscleGroups, wanted].every((named) => named.length === 0);
}
