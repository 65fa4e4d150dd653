import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { mergeExercisesWithRecents } from '../recents/recentExercises';
import type { RecentExercise } from '../recents/useRecentExercises';
import { toCode } from './picks';

export type PickerListRow =
  | { kind: 'heading'; title: string }
  | { kind: 'exercise'; exercise: ExerciseListItem };

interface PickerLists {
  /** What the person usually does next. */
  predicted: readonly ExerciseListItem[];
  recents: readonly RecentExercise[];
  results: readonly ExerciseListItem[];
}

/** The rows of the first look: what is likely wanted, then what was done lately, then everything. */
export function toPickerRows({ predicted, recents, results }: PickerLists): PickerListRow[] {
  const predictedCodes = new Set(predicted.map(toCode));
  const isElsewhere = (exercise: ExerciseListItem) => predictedCodes.has(toCode(exercise));
  const shownRecents = recents.filter(({ exercise }) => !isElsewhere(exercise));
  const listed = mergeExercisesWithRecents(
    results.filter((exercise) => !isElsewhere(exercise)),
    shownRecents,
    'recent',
  );
  const isPlain = predicted.length + shownRecents.length === 0;
  return [
    ...section('Often next', predicted),
    ...section('Recent', listed.slice(0, shownRecents.length)),
    ...(isPlain ? toRows(listed) : section('All exercises', listed.slice(shownRecents.length))),
  ];
}

const section = (title: string, exercises: readonly ExerciseListItem[]): PickerListRow[] =>
  exercises.length > 0 ? [{ kind: 'heading', title }, ...toRows(exercises)] : [];

export const toRows = (exercises: readonly ExerciseListItem[]) =>
  exercises.map((exercise): PickerListRow => ({ kind: 'exercise', exercise }));
