import { normalizeExerciseGroups } from './normalizeExerciseGroups.ts';
import type { WorkoutDataEntry } from './Workout.ts';
import { getWorkoutEntryKey, nextExerciseGroupId } from './workoutEntries.ts';

/** The group that a dropped entry joins, or none. */
export interface GroupMembership {
  entryKey: string;
  groupId: number | null;
}

/** The entries in the order of these keys; those that it doesn't name keep to the end. */
export function arrangeEntries(
  entries: readonly WorkoutDataEntry[],
  order: readonly string[],
  membership?: GroupMembership,
): WorkoutDataEntry[] {
  const places = new Map(order.map((key, index) => [key, index]));
  const placeOf = (entry: WorkoutDataEntry) => places.get(getWorkoutEntryKey(entry)) ?? order.length;
  const moved = [...entries].sort((a, b) => placeOf(a) - placeOf(b));
  return settleEntries(
    membership ? moved.map((entry) => (isOf(entry, membership) ? joined(entry, membership) : entry)) : moved,
  );
}

/** Makes a new superset of two entries. */
export function pairEntries(
  entries: readonly WorkoutDataEntry[],
  keys: readonly [string, string],
): WorkoutDataEntry[] {
  const groupId = nextExerciseGroupId(entries);
  return settleEntries(
    entries.map((entry) => {
      const entryKey = getWorkoutEntryKey(entry);
      return keys.includes(entryKey) ? joined(entry, { entryKey, groupId }) : entry;
    }),
  );
}

/** Entries as they are stored after any came, went or moved: numbered from 0 and consistently grouped. */
export const settleEntries = (entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] =>
  normalizeExerciseGroups(entries).map((entry, exerciseOrder) =>
    entry.exerciseOrder === exerciseOrder ? entry : { ...entry, exerciseOrder },
  );

const isOf = (entry: WorkoutDataEntry, { entryKey }: GroupMembership) =>
  getWorkoutEntryKey(entry) === entryKey;

/** The group's type and name come from its other members. */
const joined = (entry: WorkoutDataEntry, { groupId }: GroupMembership): WorkoutDataEntry =>
  (entry.exerciseGroupId ?? null) === groupId
    ? entry
    : { ...entry, exerciseGroupId: groupId, exerciseGroupType: null, exerciseGroupName: null };
