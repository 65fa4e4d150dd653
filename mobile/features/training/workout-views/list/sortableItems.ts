import type {
  ExerciseGroupType,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { WorkoutGroup } from '../groups/workoutGroups';

/** An exercise of the list, named by its entry key. */
export interface SortableItem {
  id: string;
  exercise: WorkoutDataEntry;
}

export interface GroupContext {
  isGrouped: boolean;
  isFirstInGroup: boolean;
  isLastInGroup: boolean;
  groupId: number | null;
  groupType: ExerciseGroupType | null;
  groupName: string | null;
  groupColor: string | null;
  groupExerciseCount: number;
  /** All cards of the group are folded. */
  isCollapsed: boolean;
}

/** What a row knows of its place. */
export interface RowMeta {
  index: number;
  /** The row can be grouped with the one above by a press. */
  canShowLinkButton: boolean;
  prevItem: SortableItem | null;
  prevGroupId: number | null;
  context: GroupContext;
}

const NO_GROUP: GroupContext = {
  isGrouped: false,
  isFirstInGroup: false,
  isLastInGroup: false,
  groupId: null,
  groupType: null,
  groupName: null,
  groupColor: null,
  groupExerciseCount: 0,
  isCollapsed: false,
};

export const toSortableItems = (entries: readonly WorkoutDataEntry[]): SortableItem[] =>
  entries.map((exercise) => ({ id: getWorkoutEntryKey(exercise), exercise }));

interface RowMetaOptions {
  groupOf: (entryKey: string) => WorkoutGroup | undefined;
  isCollapsed: (entryKey: string) => boolean;
}

export function describeRows(
  items: readonly SortableItem[],
  { groupOf, isCollapsed }: RowMetaOptions,
): ReadonlyMap<string, RowMeta> {
  const groupIdAt = (index: number) => (items[index] ? (groupOf(items[index].id)?.groupId ?? null) : null);
  return new Map(
    items.map((item, index) => {
      const group = groupOf(item.id);
      const prevGroupId = groupIdAt(index - 1);
      const context = group && {
        isGrouped: true,
        isFirstInGroup: prevGroupId !== group.groupId,
        isLastInGroup: groupIdAt(index + 1) !== group.groupId,
        groupId: group.groupId,
        groupType: group.groupType,
        groupName: group.groupLabel,
        groupColor: group.groupColor,
        groupExerciseCount: group.entryKeys.length,
        isCollapsed: group.entryKeys.every(isCollapsed),
      };
      // Two groups side by side stay two.
      const canShowLinkButton = index > 0 && (prevGroupId === null || !group);
      const prevItem = items[index - 1] ?? null;
      return [item.id, { index, canShowLinkButton, prevItem, prevGroupId, context: context ?? NO_GROUP }];
    }),
  );
}
