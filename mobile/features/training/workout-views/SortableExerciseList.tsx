import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type ComponentRef, type ReactNode, type Ref, useLayoutEffect, useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewInstance } from 'react-native';
import { ReorderLayer } from '#/components/reorder/ReorderLayer';
import type { ReorderDrag } from '#/components/reorder/useReorderDrag';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useEntriesBy } from '#/features/training/active-workout/WorkoutEntries';
import { useStorePart } from '#/hooks/useStorePart';
import { applyDrop } from './arrange/applyDrop';
import { useWorkoutGroups } from './groups/useWorkoutGroups';
import { DRAG_ROW_HEIGHT, DraggedRow } from './list/DraggedRow';
import type { CardOptions } from './cardOptions';
import { describeRows, toSortableItems } from './list/sortableItems';
import { SortableRow } from './list/SortableRow';
import { useListActions } from './list/useListActions';
import { useListDrag } from './list/useListDrag';

interface SortableExerciseListProps extends ScrollViewProps {
  ref?: Ref<ComponentRef<typeof ScrollView>> | undefined;
  header?: ReactNode;
  footer?: ReactNode;
  /** Keep it the same: each row is drawn again with it. */
  renderCard: (entryKey: string, options: CardOptions) => ReactNode;
  /** Hears whenever the cards have folded for a drag or unfolded after it. */
  onDrag?: ((drag: ReorderDrag) => void) | undefined;
}

/** The workout's exercises one under another. Held by its header, a card can be moved, and pulled into a group. */
export function SortableExerciseList({
  ref,
  header,
  footer,
  renderCard,
  onDrag,
  ...scroll
}: SortableExerciseListProps) {
  const { background } = useThemeColors();
  const view = useRef<ViewInstance>(null);
  const entries = useEntriesBy(placeOf);
  const { groupOf } = useWorkoutGroups();
  const holder = useEntriesHolder();
  const collapsed = useStorePart(holder.view, (view) => view.collapsed);
  const actions = useListActions();
  const items = useMemo(() => toSortableItems(entries), [entries]);
  const rows = describeRows(items, { groupOf, isCollapsed: (key) => collapsed[key] === true });
  const keys = items.map((item) => item.id);
  const { drag, zone, previewColor } = useListDrag({
    view,
    keys,
    groupOf,
    onDrop: (position, outcome) => applyDrop(holder, position, outcome, groupOf),
  });
  const { draggedKey, controls } = drag;
  useLayoutEffect(() => onDrag?.({ draggedKey, controls }), [controls, draggedKey, onDrag]);
  return (
    <View ref={view} collapsable={false} style={styles.list}>
      <ScrollView {...scroll} ref={ref}>
        {header}
        {items.map((item, index) => {
          const meta = rows.get(item.id);
          return (
            meta && (
              <SortableRow
                key={item.id}
                {...{ item, meta, renderCard }}
                {...actions}
                controls={drag.controls}
                isLastItem={index === items.length - 1}
                showIntervalStart={meta.context.isFirstInGroup && holder.purpose === 'log'}
              />
            )
          );
        })}
        {footer}
      </ScrollView>
      {drag.draggedKey !== null && (
        <ReorderLayer
          keys={keys}
          cellSize={DRAG_ROW_HEIGHT}
          draggedKey={drag.draggedKey}
          controls={drag.controls}
          backgroundColor={background}
          renderCell={(entryKey, isDragged) => (
            <DraggedRow
              {...{ entryKey, isDragged }}
              groupColor={isDragged ? previewColor : (groupOf(entryKey)?.groupColor ?? null)}
              zone={isDragged ? zone : null}
            />
          )}
        />
      )}
    </View>
  );
}

/** The rows draw nothing of what is typed. */
const placeOf = (entry: WorkoutDataEntry) => `${getWorkoutEntryKey(entry)}:${entry.exerciseGroupId}`;

const styles = StyleSheet.create({ list: { flex: 1 } });
