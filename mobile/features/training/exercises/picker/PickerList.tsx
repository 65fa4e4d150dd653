import { useLocalization } from '#/lib/localization/useLocalization';
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { useCallback, useMemo, useState } from 'react';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';
import { ExerciseSkeleton } from '../list/ExerciseSkeleton';
import { NoExercises } from '../list/NoExercises';
import { useExercisePages } from '../list/useExercisePages';
import { useRecentExercises } from '../recents/useRecentExercises';
import { findNamedShelves, type NamedShelf } from './namedShelves';
import { type PickerListRow, type PickerLists, toPickerRows, toRows } from './pickerRows';
import { FIRST_VIEW, type PickerView, toPickerQuery } from './pickerView';
import { PickRows } from './PickRows';
import { useSuggestions } from './useSuggestions';

export interface PickerListProps {
  view: PickerView;
  onChange: (part: Partial<PickerView>) => void;
  picks: readonly ExerciseListItem[];
  request: ExercisePickerRequest;
  onToggle: (exercise: ExerciseListItem) => void;
  onLook: (exercise: ExerciseListItem) => void;
  onCreate: () => void;
}

/** The exercises to pick from. Before anything is looked for, what the person is likely to want comes first. */
export function PickerList({ view, onChange, onCreate, ...picking }: PickerListProps) {
  const { t } = useLocalization();
  const { items, shownQuery, loadMore } = useExercisePages(toPickerQuery(view));
  const isFirstLook = shownQuery === null || Object.keys(shownQuery).length === 0;
  const first = useFirstExercises(picking.request);
  const search = shownQuery?.nameSearch ?? '';
  useAnnouncedResults(search, items[0] ? nameExercise(items[0], t) : null);
  const rows = useMemo(
    () =>
      !isFirstLook
        ? [...findNamedShelves(search).map(toShelfRow), ...toRows(items)]
        : first && shownQuery
          ? toPickerRows({ ...first, results: items })
          : [],
    [first, isFirstLook, items, search, shownQuery],
  );
  const openShelf = useCallback(
    ({ tab, code, label }: NamedShelf) => onChange({ ...FIRST_VIEW, tab, group: { code, label } }),
    [onChange],
  );
  if (rows.length > 0) {
    return (
      <PickRows
        {...picking}
        rows={rows}
        question={shownQuery}
        onOpenShelf={openShelf}
        onEndReached={loadMore}
      />
    );
  }
  return shownQuery === null || (isFirstLook && !first) ? (
    <ExerciseSkeleton />
  ) : (
    <NoExercises search={search} onCreate={onCreate} />
  );
}

/**
 * What the list begins with. Null until it is known; what is learned later would push the exercises away under a finger,
 * and waits until the picker is opened again.
 */
function useFirstExercises(request: ExercisePickerRequest) {
  const { recents, isKnown } = useRecentExercises();
  const { title, exercises: suggested, isLoading } = useSuggestions(request);
  const [first, setFirst] = useState<Omit<PickerLists, 'results'> | null>(null);
  if (!first && isKnown && !isLoading) setFirst({ title, suggested, recents });
  return first;
}

const toShelfRow = (shelf: NamedShelf): PickerListRow => ({ kind: 'shelf', shelf });
