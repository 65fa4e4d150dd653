import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { LongList } from '#/components/lists/LongList';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NoExercises } from '../list/NoExercises';
import { useExercisePages } from '../list/useExercisePages';
import { useListColumns } from '../list/useListColumns';
import { useFavoriteCodes } from '../list/useFavoriteCodes';
import { useRecentExercises } from '../recents/useRecentExercises';
import type { PickerContentProps } from './PickerContent';
import { type PickerListRow, toPickerRows, toRows } from './pickerRows';
import { isReplacement } from './pickerTexts';
import { toPickerQuery } from './pickerView';
import { PickRow } from './PickRow';
import { toCode } from './picks';
import { useSuggestions } from './useSuggestions';

/** The exercises to pick from. Before anything is looked for, what the person is likely to want comes first. */
export function PickerList({
  view,
  picks,
  request,
  onToggle,
  onLook,
  onCreate,
}: Omit<PickerContentProps, 'onChange'>) {
  const { t } = useLocalization();
  const columns = useListColumns();
  const { items, shownQuery, isLoading, loadMore } = useExercisePages(toPickerQuery(view));
  const isFirstLook = shownQuery === null || Object.keys(shownQuery).length === 0;
  const { recents } = useRecentExercises();
  const favorites = useFavoriteCodes();
  const codesInWorkout = useMemo(
    () => new Set((request.currentExerciseCodes ?? []).map((exerciseCode) => toCode({ exerciseCode }))),
    [request.currentExerciseCodes],
  );
  const { title, exercises: suggested } = useSuggestions(request);
  const isReplacing = isReplacement(request);
  const rows = useMemo(
    () => (isFirstLook ? toPickerRows({ title, suggested, recents, results: items }) : toRows(items)),
    [isFirstLook, items, recents, suggested, title],
  );

  const list = useRef<FlashListRef<PickerListRow>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [shownQuery]);

  const pickNumbers = useMemo(() => new Map(picks.map((pick, index) => [toCode(pick), index + 1])), [picks]);
  const renderItem = useCallback(
    ({ item }: { item: PickerListRow }) => {
      if (item.kind === 'heading') {
        return (
          <SectionLabel role="heading" style={styles.heading}>
            {t(item.title)}
          </SectionLabel>
        );
      }
      const code = toCode(item.exercise);
      return (
        <PickRow
          exercise={item.exercise}
          pickNumber={pickNumbers.get(code) ?? 0}
          isFavorite={favorites.has(code)}
          isInWorkout={codesInWorkout.has(code)}
          icon={isReplacing ? 'swap-horizontal' : 'add'}
          onToggle={onToggle}
          onLook={onLook}
        />
      );
    },
    [codesInWorkout, favorites, isReplacing, onLook, onToggle, pickNumbers, t],
  );

  // A key press draws the list once, when its results are there.
  const drawnList = useMemo(
    () => (
      <LongList
        ref={list}
        data={rows}
        renderItem={renderItem}
        extraData={renderItem}
        keyExtractor={keyOf}
        getItemType={({ kind }) => kind}
        numColumns={columns}
        overrideItemLayout={(layout, { kind }) => {
          if (kind === 'heading') layout.span = columns;
        }}
        // What comes in at the top is what people look for first.
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
    ),
    [columns, loadMore, renderItem, rows],
  );
  if (rows.length > 0) return drawnList;
  return isLoading ? null : <NoExercises search={view.search.trim()} onCreate={onCreate} />;
}

const keyOf = (row: PickerListRow) =>
  row.kind === 'heading' ? `heading ${row.title}` : toCode(row.exercise);

const styles = StyleSheet.create({ heading: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 4 } });
