import { arrangeEntries, pairEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useMemo } from 'react';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { playCircuitOf } from '../layout/workoutLayout';
import type { RowActions } from './rowProps';

/** What the list's rows do to the workout. */
export function useListActions(): Omit<RowActions, 'renderCard'> {
  const { getSnapshot, update, view } = useEntriesHolder();
  return useMemo(
    () => ({
      onToggleGroupCollapsed: (groupId, isCollapsed) => {
        const members = getSnapshot().filter((entry) => entry.exerciseGroupId === groupId);
        const folded = Object.fromEntries(members.map((entry) => [getWorkoutEntryKey(entry), isCollapsed]));
        view.update((now) => ({ ...now, collapsed: { ...now.collapsed, ...folded } }));
      },
      onStartIntervalGroup: playCircuitOf,
      onRequestGroupTwo: (item, other) => update((entries) => pairEntries(entries, [item.id, other.id])),
      onAddToExistingGroup: ({ id: entryKey }, groupId) =>
        update((entries) => arrangeEntries(entries, entries.map(getWorkoutEntryKey), { entryKey, groupId })),
    }),
    [getSnapshot, update, view],
  );
}
