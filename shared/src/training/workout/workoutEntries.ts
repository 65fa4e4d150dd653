import { numberSets } from './sets/setNumbers.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

/** Entries in workout order. One without an order stands where it lies in the list. */
export const orderEntries = <Entry extends WorkoutDataEntry>(entries: readonly Entry[]): Entry[] =>
  entries
    .map((entry, index) => ({ entry, order: entry.exerciseOrder ?? index }))
    .sort((a, b) => a.order - b.order)
    .map(({ entry }) => entry);

/** The number of a new group in this workout. */
export const nextExerciseGroupId = (entries: readonly WorkoutDataEntry[]) =>
  Math.max(0, ...entries.map((entry) => entry.exerciseGroupId ?? 0)) + 1;

/**
 * Names an entry of the open workout wherever it moves and whatever replaces its exercise. Entries that were not
 * taken up yet are named by code and order, without colons, which part the names of keyboard fields.
 */
export const getWorkoutEntryKey = ({ entryKey, exerciseCode = '', exerciseOrder = 0 }: WorkoutDataEntry) =>
  entryKey || `${exerciseCode.replaceAll(':', '.')}@${exerciseOrder}`;

export const isMatchingWorkoutEntry = (entry: WorkoutDataEntry, key: string) =>
  getWorkoutEntryKey(entry) === key;

export const findWorkoutEntry = (entries: readonly WorkoutDataEntry[], key: string) =>
  entries.find((entry) => isMatchingWorkoutEntry(entry, key));

/** Changes one entry. The list stays the same when the change gives the entry back. */
export function changeEntry(
  entries: WorkoutDataEntry[],
  key: string,
  change: (entry: WorkoutDataEntry) => WorkoutDataEntry,
): WorkoutDataEntry[] {
  const changed = entries.map((entry) => (isMatchingWorkoutEntry(entry, key) ? change(entry) : entry));
  return changed.every((entry, index) => entry === entries[index]) ? entries : changed;
}

export const hasOpenSet = (entry: WorkoutDataEntry | undefined) =>
  entry?.exerciseData?.some((set) => !set.setCompleted) ?? false;

/**
 * Prepares the entries of the open workout for logging: each gets a unique key, and its sets get numbers, keys and a
 * completed mark. Entries that are ready stay the same objects. Without `createKey`, the keys follow from the places, so
 * that two devices which open the same workout give the same ones.
 */
export const takeUpEntries = (
  entries: readonly WorkoutDataEntry[],
  createKey?: () => string,
): WorkoutDataEntry[] =>
  nameEntries(entries, createKey).map((entry) => {
    const exerciseData = entry.exerciseData && withCompletion(nameSets(numberSets(entry.exerciseData)));
    return !exerciseData || exerciseData === entry.exerciseData ? entry : { ...entry, exerciseData };
  });

/** Every entry with a key of its own. */
export const nameEntries = (entries: readonly WorkoutDataEntry[], createKey?: () => string) =>
  withKeys(entries, {
    keyOf: ({ entryKey }) => entryKey,
    withKey: (entry, entryKey) => ({ ...entry, entryKey }),
    placeOf: ({ exerciseCode = '' }, turn) => `${exerciseCode.replaceAll(':', '.')}.${turn}`,
    createKey,
  });

/** Every set with a key of its own. The given list when they have one. */
export function nameSets(sets: ExerciseSet[], createKey?: () => string): ExerciseSet[] {
  const named = withKeys(sets, {
    keyOf: ({ setKey }) => setKey,
    withKey: (set, setKey) => ({ ...set, setKey }),
    placeOf: (_set, turn) => String(turn),
    createKey,
  });
  return named.every((set, index) => set === sets[index]) ? sets : named;
}

/**
 * A new set gets a key that no other device gives, so that two sets which are added at once stay two. Entries that were
 * not changed stay the same objects.
 */
export const nameNewSets = (
  changed: WorkoutDataEntry[],
  before: readonly WorkoutDataEntry[],
  createKey: () => string,
): WorkoutDataEntry[] =>
  changed.map((entry) => {
    if (!entry.exerciseData || before.includes(entry)) return entry;
    const exerciseData = nameSets(entry.exerciseData, createKey);
    return exerciseData === entry.exerciseData ? entry : { ...entry, exerciseData };
  });

interface Keys<Item> {
  keyOf: (item: Item) => string | undefined;
  withKey: (item: Item, key: string) => Item;
  /** A key for the first, second … try. */
  placeOf: (item: Item, turn: number) => string;
  createKey: (() => string) | undefined;
}

function withKeys<Item>(items: readonly Item[], { keyOf, withKey, placeOf, createKey }: Keys<Item>): Item[] {
  const taken = new Set<string>();
  const isOwn = items.map((item) => {
    const key = keyOf(item);
    if (!key || taken.has(key)) return false;
    taken.add(key);
    return true;
  });
  return items.map((item, index) => {
    if (isOwn[index]) return item;
    let turn = 1;
    let key = createKey?.() ?? placeOf(item, turn);
    while (taken.has(key)) key = placeOf(item, (turn += 1));
    taken.add(key);
    return withKey(item, key);
  });
}

/** In a finished log a set that doesn't say so counts as done. */
function withCompletion(sets: ExerciseSet[]): ExerciseSet[] {
  if (sets.every((set) => typeof set.setCompleted === 'boolean')) return sets;
  return sets.map((set) => ({ ...set, setCompleted: set.setCompleted === true }));
}
