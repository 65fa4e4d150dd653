/*
 * Turns exercise tags into the shelves of the catalogue. Only tags marked as categories count, and
 * they are split in two: those in the fixed list, which keep its order and its short labels, and
 * the rest, sorted by their own names. Callers can take the two groups apart or joined, with the
 * usual ones first.
 */
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { EXERCISE_TAGS, type ExerciseTag } from '@corvanta/shared/src/training/exercises/exerciseTags.table';

export interface DududaruCategory {
  code: string;
  label: Phrase;
  description?: Phrase | undefined;
}

/** What people look for most, in short words. */
const PRIORITY = [
  ['ABS_CORE', phrase('Abs / Core')],
  ['BODYWEIGHT_ONLY', phrase('Bodyweight')],
  ['HOME_EXERCISE', phrase('Home Exercises')],
  ['PUSH_SPLIT', phrase('Push')],
  ['PULL_SPLIT', phrase('Pull')],
  ['LEGS_SPLIT', phrase('Legs')],
  ['POWERLIFTING', phrase('Powerlifting')],
  ['PREGNANCY', phrase('Pregnancy')],
  ['STRETCHING', phrase('Stretching')],
  ['YOGA', phrase('Yoga')],
] as const;

type Tag = Partial<ExerciseTag>;

/** The shelves of the catalogue: the usual ones in their order, and the others by name. */
export function getDududaruCategories(tags: readonly Tag[] = EXERCISE_TAGS) {
  const categories = tags.filter(({ isCategory }) => isCategory);
  // Going through the fixed list rather than the tags gives the order. A usual shelf whose tag is
  // missing, or isn't a category, is left out.
  const priority = PRIORITY.flatMap(([code, label]): DududaruCategory[] => {
    const tag = categories.find(({ exerciseTagCode }) => exerciseTagCode === code);
    return tag ? [{ code, label, description: describe(tag) }] : [];
  });
  // A tag without a name is labelled with its code, and sorted by it too.
  const others = categories
    .filter(({ exerciseTagCode }) => !PRIORITY.some(([code]) => code === exerciseTagCode))
    .map((tag): DududaruCategory => ({
      code: tag.exerciseTagCode ?? '',
      label: phraseFromData(tag.exerciseTagName || tag.exerciseTagCode || ''),
      description: describe(tag),
    }))
    .sort((a, b) => a.label.source.localeCompare(b.label.source));
  return { priority, others };
}

const describe = ({ exerciseTagDescription: text }: Tag) => (text ? phraseFromData(text) : undefined);

export function getAllDududaruCategories(tags?: readonly Tag[]): DududaruCategory[] {
  const { priority, others } = getDududaruCategories(tags);
  return [...priority, ...others];
}
