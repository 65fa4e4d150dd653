import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

type Group = Required<Pick<WorkoutDataEntry, 'exerciseGroupId' | 'exerciseGroupType' | 'exerciseGroupName'>>;

/** The fields of an exercise that stands alone. */
export const NO_GROUP: Group = { exerciseGroupId: null, exerciseGroupType: null, exerciseGroupName: null };

/**
 * Repairs groups after entries were merged, moved or removed: every member gets the group's type and name, and a
 * superset with one member is dissolved. Unchanged entries stay the same objects.
 */
export function normalizeExerciseGroups(entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] {
  const groups = new Map<number, Group>();
  for (const { exerciseGroupId } of entries) {
    if (typeof exerciseGroupId !== 'number' || groups.has(exerciseGroupId)) continue;
    groups.set(exerciseGroupId, groupOf(entries, exerciseGroupId));
  }
  return entries.map((entry) => {
    const group = groups.get(entry.exerciseGroupId ?? Number.NaN) ?? NO_GROUP;
    const isConsistent =
      (entry.exerciseGroupId ?? null) === group.exerciseGroupId &&
      (entry.exerciseGroupType ?? null) === group.exerciseGroupType &&
      (entry.exerciseGroupName ?? null) === group.exerciseGroupName;
    return isConsistent ? entry : { ...entry, ...group };
  });
}

function groupOf(entries: readonly WorkoutDataEntry[], exerciseGroupId: number): Group {
  const members = entries.filter((entry) => entry.exerciseGroupId === exerciseGroupId);
  const exerciseGroupType = members.find((one) => one.exerciseGroupType)?.exerciseGroupType ?? 'SUPERSET';
  if (exerciseGroupType === 'SUPERSET' && members.length === 1) return NO_GROUP;
  const exerciseGroupName = members.find((one) => one.exerciseGroupName)?.exerciseGroupName ?? null;
  return { exerciseGroupId, exerciseGroupType, exerciseGroupName };
}
