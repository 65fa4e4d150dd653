import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DragDeleteController } from '#/components/drag-delete/useDragDeleteZone';
import { EmptyState } from '#/components/kit/EmptyState';
import { ReorderList } from '#/components/reorder/ReorderList';
import { spacing } from '#/components/type/tokens';
import type { PhotoScan } from '#/features/food/meal-tray/photoScans';
import { useLocalization } from '#/lib/localization/useLocalization';
import { buildDiaryRows, type DayMeal, type DiaryRow, mealAfterDrop } from './diaryRows';
import { EmptyMealRow } from './EmptyMealRow';
import { FoodRow } from '../FoodRow';
import { HourMark } from './HourMark';
import { MealHeading } from './MealHeading';
import { ScanRow } from './ScanRow';

/** What people do to their own meals, and what only they see of them. */
export interface MealChanges {
  /** Where dragged foods are deleted. */
  bin: DragDeleteController;
  /** Photos that are still being read. */
  scans: readonly PhotoScan[];
  /** What was eaten on the day before, which people often eat again. */
  dayBefore: readonly DiaryEntry[];
  onAdd: (mealSlot: MealSlotEnum) => void;
  /** Eats a meal of the day before again. */
  onRepeat: (entries: readonly DiaryEntry[]) => void;
  onMove: (entry: DiaryEntry, mealSlot: MealSlotEnum) => void;
  onDelete: (entry: DiaryEntry) => void;
  onDragActiveChange: (isActive: boolean) => void;
}

interface SortableMealDiaryProps {
  meals: readonly DayMeal[];
  onOpen?: ((entry: DiaryEntry) => void) | undefined;
  /** Without them, the meals can only be read. */
  changes?: MealChanges | undefined;
}

/** The meals of a day. Foods are dragged to another meal or into the bin. */
export function SortableMealDiary({ meals, onOpen, changes }: SortableMealDiaryProps) {
  const rows = useMemo(() => buildDiaryRows(meals), [meals]);
  const keys = useMemo(() => rows.map(({ id }) => id), [rows]);
  if (!changes) return <EatenMeals rows={rows} onOpen={onOpen} />;
  const { bin, onMove, onDelete, onDragActiveChange } = changes;
  const rowOf = (key: string) => rows.find(({ id }) => id === key);
  return (
    <ReorderList
      keys={keys}
      gap={spacing.sm}
      bin={bin}
      onDragChange={(key) => onDragActiveChange(key !== null)}
      renderRow={(key, isDragged) => {
        const row = rowOf(key);
        return row && <Row {...{ row, isDragged, onOpen, changes }} />;
      }}
      onDrop={({ key, order, isOverBin }) => {
        const row = rowOf(key);
        if (row?.type !== 'food') return;
        if (isOverBin) return onDelete(row.entry);
        const mealSlot = mealAfterDrop(rows, key, order);
        if (mealSlot && mealSlot !== row.mealSlot) onMove(row.entry, mealSlot);
      }}
    />
  );
}

/** Somebody else's meals: only those that were eaten. */
function EatenMeals({ rows, onOpen }: { rows: readonly DiaryRow[] } & Pick<RowProps, 'onOpen'>) {
  const { t } = useLocalization();
  const eaten = rows.filter(({ type }) => type !== 'empty');
  if (eaten.length === 0) {
    return <EmptyState compact icon="restaurant-outline" title={t('Nothing logged on this day')} />;
  }
  return (
    <View style={styles.meals}>
      {eaten.map((row) => (
        <Row key={row.id} row={row} onOpen={onOpen} />
      ))}
    </View>
  );
}

interface RowProps extends Omit<SortableMealDiaryProps, 'meals'> {
  row: DiaryRow;
  isDragged?: boolean;
}

function Row({ row, isDragged = false, onOpen, changes }: RowProps) {
  switch (row.type) {
    case 'heading':
      return <MealHeading mealSlot={row.mealSlot} kcal={row.kcal} hour={row.hour} onAdd={changes?.onAdd} />;
    case 'food':
      return (
        <View>
          {row.isFirstOfHour && (
            <View style={[styles.mark, isDragged && styles.hidden]}>
              <HourMark hour={row.hour} />
            </View>
          )}
          <FoodRow entry={row.entry} onOpen={onOpen} onDelete={changes?.onDelete} />
        </View>
      );
    case 'scan':
      return <ScanRow scan={row.scan} />;
    case 'empty':
      return (
        changes && (
          <EmptyMealRow
            mealSlot={row.mealSlot}
            dayBefore={row.dayBefore}
            onAdd={changes.onAdd}
            onRepeat={changes.onRepeat}
          />
        )
      );
  }
}

const styles = StyleSheet.create({
  meals: { gap: spacing.sm },
  mark: { paddingLeft: spacing.xs, paddingBottom: spacing.xs },
  // It doesn't travel with a row that is dragged.
  hidden: { opacity: 0 },
});
