import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { mergeExercisesWithRecents } from '../recents/recentExercises';
import type { RecentExercise } from '../recents/useRecentExercises';
import type { NamedShelf } from './namedShelves';
import { toCode } from './picks';

export type PickerListRow =
  | { kind: 'heading'; title: Phrase }
  | { kind: 'shelf'; shelf: NamedShelf }
  | { kind: 'exercise'; exercise: ExerciseListItem };

export interface PickerLists {
  /** The heading of the suggestions. */
  title: Phrase;
  suggested: readonly ExerciseListItem[];
  recents: readonly RecentExercise[];
  results: readonly ExerciseListItem[];
}

/** The rows of the first look: what is likely wanted, then what was done lately, then everything. */
export function toPickerRows({ title, suggested, recents, results }: PickerLists): PickerListRow[] {
  const suggestedCodes = new Set(suggested.map(toCode));
  const isElsewhere = (exercise: ExerciseListItem) => suggestedCodes.has(toCode(exercise));
  const shownRecents = recents.filter(({ exercise }) => !isElsewhere(exercise));
  const listed = mergeExercisesWithRecents(
    results.filter((exercise) => !isElsewhere(exercise)),
    shownRecents,
    'recent',
  );
  const isPlain = suggested.length + shownRecents.length === 0;
  return [
    ...section(title, suggested),
    ...section(phrase('Recent'), listed.slice(0, shownRecents.length)),
    ...(isPlain ? toRows(listed) : section(phrase('All exercises'), listed.slice(shownRecents.length))),
  ];
}

const section = (title: Phrase, exercises: readonly ExerciseListItem[]): PickerListRow[] =>
  exercises.length > 0 ? [{ kind: 'heading', title }, ...toRows(exercises)] : [];

export const toRows = (exercises: readonly ExerciseListItem[]) =>
  exercises.map((exercise): PickerListRow => ({ kind: 'exercise', exercise }));
