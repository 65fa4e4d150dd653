import { type Phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/training/exercises/search/searchWords';
import { MUSCLE_SECTIONS } from '../list/muscleSections';
import { type PickerTab, TAG_SHELVES } from './pickerView';

export interface NamedShelf {
  tab: Extract<PickerTab, 'muscle' | 'tags'>;
  code: string;
  label: Phrase;
}

const MOST_SHOWN = 2;

const shelves: readonly NamedShelf[] = [
  ...MUSCLE_SECTIONS.flatMap(({ groups }) =>
    groups.map((group): NamedShelf => ({
      tab: 'muscle',
      code: group.muscleGroupCode,
      label: phraseFromData(group.muscleGroupName, 'muscle'),
    })),
  ),
  ...TAG_SHELVES.map(({ code, label }): NamedShelf => ({ tab: 'tags', code, label })),
];

/** "Calves & Shins" goes by either name, "Abductors (Outer Hip)" too. */
const namedShelves = shelves.flatMap((shelf) =>
  shelf.label.source.split(/[&()]/).map((name) => ({ name: normalizeExerciseNameCanonical(name), shelf })),
);

/** People who type "core" or "yoga" want that whole category, even if no exercise has the name. */
export function findNamedShelves(search: string): readonly NamedShelf[] {
  const wanted = normalizeExerciseNameCanonical(search);
  return namedShelves
    .filter(({ name }) => name && name === wanted)
    .map(({ shelf }) => shelf)
    .slice(0, MOST_SHOWN);
}
