import { normalizeExerciseGroups } from './normalizeExerciseGroups.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getWorkoutEntryKey, nextExerciseGroupId } from './workoutEntries.ts';

/** The group that a dropped entry joins, or none. */
export interface GroupMembership {
  entryKey: string;
  groupId: number | null;
}

/** The entries in the order of these keys. Entries without a key stay at the end. */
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

/** Takes an entry out of its group. One from the middle goes behind it, so that the others stay together. */
export function ungroupEntry(entries: readonly WorkoutDataEntry[], entryKey: string): WorkoutDataEntry[] {
  const keys = entries.map(getWorkoutEntryKey);
  const entry = entries[keys.indexOf(entryKey)];
  const members = keys.filter((_key, index) => entry && isSameGroup(entries[index] ?? {}, entry));
  const last = members.at(-1);
  const isInside = members[0] !== entryKey && last !== undefined && last !== entryKey;
  const order = isInside
    ? keys.filter((key) => key !== entryKey).flatMap((key) => (key === last ? [key, entryKey] : key))
    : keys;
  return arrangeEntries(entries, order, { entryKey, groupId: null });
}

/** One step up or down. Groups stay together: inside its group an entry moves alone, at the edge the group goes along. */
export function moveEntry(
  entries: WorkoutDataEntry[],
  entryKey: string,
  direction: 'up' | 'down',
): WorkoutDataEntry[] {
  const index = entries.findIndex((entry) => getWorkoutEntryKey(entry) === entryKey);
  const step = direction === 'up' ? -1 : 1;
  const [entry, neighbour] = [entries[index], entries[index + step]];
  if (entry && neighbour && isSameGroup(entry, neighbour)) {
    return settleEntries(replaceItems(entries, { [index]: neighbour, [index + step]: entry }));
  }
  const blocks = toBlocks(entries);
  const from = blocks.findIndex((block) => entry && block.includes(entry));
  const [block, other] = [blocks[from], blocks[from + step]];
  if (!block || !other) return entries;
  return settleEntries(replaceItems(blocks, { [from]: other, [from + step]: block }).flat());
}

const replaceItems = <Item>(items: readonly Item[], changes: Record<number, Item>) =>
  items.map((item, index) => changes[index] ?? item);

const isSameGroup = (a: WorkoutDataEntry, b: WorkoutDataEntry) =>
  typeof a.exerciseGroupId === 'number' && a.exerciseGroupId === b.exerciseGroupId;

/** Neighbours of one group together, every other entry alone. */
function toBlocks(entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[][] {
  const blocks: WorkoutDataEntry[][] = [];
  for (const entry of entries) {
    const last = blocks.at(-1);
    if (last?.[0] && isSameGroup(last[0], entry)) last.push(entry);
    else blocks.push([entry]);
  }
  return blocks;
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
