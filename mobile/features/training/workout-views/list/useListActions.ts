import { getWorkoutEntryKey } from '@corvanta/shared/src/workout/workoutEntries';
import { useMemo } from 'react';
import { getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';
import {
  arrangeExercises,
  groupExercises,
  setEntryCollapsed,
} from '#/features/training/active-workout/workoutActions';
import { playCircuitOf } from '../layout/workoutLayout';
import type { RowActions } from './rowProps';

/** What the list's rows do to the open workout. */
export const useListActions = (): Omit<RowActions, 'renderCard'> =>
  useMemo(
    () => ({
      onToggleGroupCollapsed: (groupId, isCollapsed) => {
        for (const entry of getActiveEntries()) {
          if (entry.exerciseGroupId === groupId) setEntryCollapsed(getWorkoutEntryKey(entry), isCollapsed);
        }
      },
      onStartIntervalGroup: playCircuitOf,
      onRequestGroupTwo: (item, other) => groupExercises(item.id, other.id),
      onAddToExistingGroup: ({ id: entryKey }, groupId) =>
        arrangeExercises(getActiveEntries().map(getWorkoutEntryKey), { entryKey, groupId }),
    }),
    [],
  );
