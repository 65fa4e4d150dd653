import { useMemo } from 'react';
import { NoExercises } from '../list/NoExercises';
import { useExercisePages } from '../list/useExercisePages';
import { useRecentExercises } from '../recents/useRecentExercises';
import type { PickerContentProps } from './PickerContent';
import { toPickerRows, toRows } from './pickerRows';
import { toPickerQuery } from './pickerView';
import { PickRows } from './PickRows';
import { useSuggestions } from './useSuggestions';

/** The exercises to pick from. Before anything is looked for, what the person is likely to want comes first. */
export function PickerList({ view, onCreate, ...picking }: Omit<PickerContentProps, 'onChange'>) {
  const { items, shownQuery, isLoading, loadMore } = useExercisePages(toPickerQuery(view));
  const isFirstLook = shownQuery === null || Object.keys(shownQuery).length === 0;
  const { recents } = useRecentExercises();
  const { title, exercises: suggested } = useSuggestions(picking.request);
  const rows = useMemo(
    () => (isFirstLook ? toPickerRows({ title, suggested, recents, results: items }) : toRows(items)),
    [isFirstLook, items, recents, suggested, title],
  );
  if (rows.length > 0)
    return <PickRows {...picking} rows={rows} question={shownQuery} onEndReached={loadMore} />;
  return isLoading ? null : <NoExercises search={view.search.trim()} onCreate={onCreate} />;
}
