import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { memo, useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { LongList } from '#/components/lists/LongList';
import { useTopOfList } from '#/components/lists/useTopOfList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ExercisePickerRequest } from '#/shell/navigation/rootStackParams';
import { useFavoriteCodes } from '../list/useFavoriteCodes';
import { useListColumns } from '../list/useListColumns';
import type { NamedShelf } from './namedShelves';
import type { PickerListRow } from './pickerRows';
import { isReplacement } from './pickerTexts';
import { PickRow } from './PickRow';
import { toCode } from './picks';
import { ShelfRow } from './ShelfRow';

export interface PickRowsProps {
  rows: readonly PickerListRow[];
  picks: readonly ExerciseListItem[];
  request: ExercisePickerRequest;
  onToggle: (exercise: ExerciseListItem) => void;
  onLook: (exercise: ExerciseListItem) => void;
  onOpenShelf?: ((shelf: NamedShelf) => void) | undefined;
  onEndReached?: (() => void) | undefined;
  /** The rows answer this. They begin at the top when it changes. */
  question: unknown;
}

/** Exercises to pick. Typing draws the list again only when its rows change. */
export const PickRows = memo(function PickRows({
  rows,
  picks,
  request,
  onToggle,
  onLook,
  onOpenShelf,
  onEndReached,
  question,
}: PickRowsProps) {
  const { t } = useLocalization();
  const columns = useListColumns();
  const favorites = useFavoriteCodes();
  const codesInWorkout = useMemo(
    () => new Set((request.currentExerciseCodes ?? []).map(normalizeCode)),
    [request.currentExerciseCodes],
  );
  const isReplacing = isReplacement(request);

  const list = useTopOfList<PickerListRow>(question);

  const pickNumbers = useMemo(() => new Map(picks.map((pick, index) => [toCode(pick), index + 1])), [picks]);
  const renderItem = useCallback(
    ({ item }: { item: PickerListRow }) => {
      if (item.kind === 'heading') {
        return <SectionTitle title={t(item.title)} style={styles.heading} />;
      }
      if (item.kind === 'shelf') return <ShelfRow shelf={item.shelf} onOpen={onOpenShelf} />;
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
    [codesInWorkout, favorites, isReplacing, onLook, onOpenShelf, onToggle, pickNumbers, t],
  );

  return (
    <LongList<PickerListRow>
      ref={list}
      data={rows}
      renderItem={renderItem}
      extraData={renderItem}
      keyExtractor={keyOf}
      // Both are also asked about rows that have just gone.
      getItemType={(row: PickerListRow | undefined) => row?.kind}
      numColumns={columns}
      overrideItemLayout={(layout, row: PickerListRow | undefined) => {
        if (row?.kind !== 'exercise') layout.span = columns;
      }}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onEndReached={onEndReached}
      onEndReachedThreshold={1}
    />
  );
});

function keyOf(row: PickerListRow) {
  switch (row.kind) {
    case 'heading':
      return `heading ${row.title.source}`;
    case 'shelf':
      return `shelf ${row.shelf.code}`;
    case 'exercise':
      return toCode(row.exercise);
  }
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: spacing.lg },
});
