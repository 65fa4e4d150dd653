import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { GROUP_TYPE_NAMES } from '@corvanta/shared/src/training/workout/groupTypeNames';
import type {
  ExerciseGroupType,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import type { EntryGroup } from '../arrange/dropPlace';

/** Exercises that are done together, as they are drawn. */
export interface WorkoutGroup extends EntryGroup {
  groupType: ExerciseGroupType;
  entryKeys: string[];
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** The groups in workout order. One without a name is named after its kind, with a letter when there are several. */
export function listWorkoutGroups(
  entries: readonly WorkoutDataEntry[],
  palette: readonly string[],
  t: Translate,
): WorkoutGroup[] {
  const members = new Map<number, WorkoutDataEntry[]>();
  for (const entry of entries) {
    const { exerciseGroupId: id } = entry;
    if (typeof id === 'number') members.set(id, [...(members.get(id) ?? []), entry]);
  }
  const typeOf = (group: readonly WorkoutDataEntry[]) => group[0]?.exerciseGroupType ?? 'SUPERSET';
  const groups = [...members];
  return groups.map(([groupId, group], index) => {
    const groupType = typeOf(group);
    const alike = groups.filter(([, other]) => typeOf(other) === groupType).map(([id]) => id);
    const kind = GROUP_TYPE_NAMES[groupType];
    const letter = alike.length > 1 && LETTERS[alike.indexOf(groupId)];
    return {
      groupId,
      groupType,
      groupColor: palette[index % palette.length] ?? '',
      groupLabel:
        group[0]?.exerciseGroupName?.trim() || (letter ? t('{kind} {letter}', { kind, letter }) : t(kind)),
      entryKeys: group.map(getWorkoutEntryKey),
    };
  });
}
