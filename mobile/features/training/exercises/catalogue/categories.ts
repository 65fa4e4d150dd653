import { EXERCISE_TAGS, type ExerciseTag } from '@corvanta/shared/src/exercises/exerciseTags.table';

export interface DududaruCategory {
  code: string;
  label: string;
  description?: string | undefined;
}

/** What people look for most, in short words. */
const PRIORITY = [
  ['ABS_CORE', 'Abs / Core'],
  ['BODYWEIGHT_ONLY', 'Bodyweight'],
  ['HOME_EXERCISE', 'Home Exercises'],
  ['PUSH_SPLIT', 'Push'],
  ['PULL_SPLIT', 'Pull'],
  ['LEGS_SPLIT', 'Legs'],
  ['POWERLIFTING', 'Powerlifting'],
  ['PREGNANCY', 'Pregnancy'],
  ['STRETCHING', 'Stretching'],
  ['YOGA', 'Yoga'],
] as const;

type Tag = Partial<ExerciseTag>;

/** The shelves of the catalogue: the usual ones in their order, and the others by name. */
export function getDududaruCategories(tags: readonly Tag[] = EXERCISE_TAGS) {
  const categories = tags.filter(({ isCategory }) => isCategory);
  const priority = PRIORITY.flatMap(([code, label]): DududaruCategory[] => {
    const tag = categories.find(({ exerciseTagCode }) => exerciseTagCode === code);
    return tag ? [{ code, label, description: tag.exerciseTagDescription }] : [];
  });
  const others = categories
    .filter(({ exerciseTagCode }) => !PRIORITY.some(([code]) => code === exerciseTagCode))
    .map(({ exerciseTagCode: code = '', exerciseTagName, exerciseTagDescription }): DududaruCategory => ({
      code,
      label: exerciseTagName || code,
      description: exerciseTagDescription,
    }))
    .sort((a, b) => a.label.localeCompare(b.label));
  return { priority, others };
}

export function getAllDududaruCategories(tags?: readonly Tag[]): DududaruCategory[] {
  const { priority, others } = getDududaruCategories(tags);
  return [...priority, ...others];
}
