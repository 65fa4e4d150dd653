/*
 * Reverses one change by comparing three states: before it, after it and now. Entries are matched
 * by key, sets by position and measurements by code. Fields and measurements go back only where
 * the present still equals what the change left, and what the change added goes unless it was used
 * since. Removed entries are put back next, and the old order is restored only if the change had
 * moved something.
 */
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { settleEntries } from '../arrangeEntries.ts';
import { hasProgress } from '../log/loggedProgress.ts';
import { takeBackReplacement } from '../replaceExercise.ts';
import { numberSets } from '../sets/setNumbers.ts';
import { getWorkoutEntryKey } from '../workoutEntries.ts';

type Entries = readonly WorkoutDataEntry[];

/**
 * Undoes one change of the open workout and keeps all that was changed since, by hand or otherwise. `before` and `after`
 * are the entries around that change.
 */
export function takeBackChange(before: Entries, after: Entries, now: Entries): WorkoutDataEntry[] {
  const changed = new Map(after.map((entry) => [getWorkoutEntryKey(entry), entry]));
  const original = new Map(before.map((entry) => [getWorkoutEntryKey(entry), entry]));
  const kept = now.flatMap((entry) => {
    const key = getWorkoutEntryKey(entry);
    const [old, left] = [original.get(key), changed.get(key)];
    // It came after the change, so there is nothing in it to take back.
    if (!left) return entry;
    if (!old) return isTouched(left, entry) ? entry : [];
    // The same object at both ends was left alone by the change. An equal copy would pass through
    // `mergeEntry` and come out as it is now.
    return old === left ? entry : mergeEntry(old, left, entry);
  });
  const there = new Set(kept.map(getWorkoutEntryKey));
  // An entry may have come back since under the same key; `there` keeps it from appearing twice.
  const removed = before.filter((entry) => {
    const key = getWorkoutEntryKey(entry);
    return !changed.has(key) && !there.has(key);
  });
  // Going in the order of `before` lets one returned entry serve as the anchor for the next.
  const whole = removed.reduce((entries, entry) => putBack(entries, entry, before), kept);
  return settleEntries(hasMoved(before, after) ? inOrderOf(before, whole) : whole);
}

/** Somebody has logged sets in it since it was added. */
const isTouched = (added: WorkoutDataEntry, now: WorkoutDataEntry) =>
  added !== now &&
  (now.exerciseData ?? []).some((set, at) => hasProgress(set) && !isSame(set, added.exerciseData?.[at]));

function putBack(entries: WorkoutDataEntry[], entry: WorkoutDataEntry, before: Entries): WorkoutDataEntry[] {
  const keys = before.map(getWorkoutEntryKey);
  const above = keys.slice(0, keys.indexOf(getWorkoutEntryKey(entry)));
  // The place is right behind the last entry that used to stand above it. If B of A, B, C is
  // missing, it goes behind A, at 1. With none above, -1 + 1 puts it first.
  const place = entries.findLastIndex((one) => above.includes(getWorkoutEntryKey(one))) + 1;
  return [...entries.slice(0, place), entry, ...entries.slice(place)];
}

const keysIn = (entries: Entries, others: Entries) => {
  const known = new Set(others.map(getWorkoutEntryKey));
  return entries.map(getWorkoutEntryKey).filter((key) => known.has(key));
};

/**
 * Only keys found in both lists are compared, so adding or removing an entry is no move.
 */
const hasMoved = (before: Entries, after: Entries) => !isSame(keysIn(before, after), keysIn(after, before));

/** Exercises that have come since stay behind those that were above them. */
function inOrderOf(before: Entries, entries: WorkoutDataEntry[]): WorkoutDataEntry[] {
  const places = new Map(before.map((entry, at) => [getWorkoutEntryKey(entry), at]));
  let last = -1;
  const ranked = entries.map((entry) => {
    // An unknown entry ranks half a step behind the one above it. With A, B, C before and C, X, A
    // now, the ranks 2, 2.5 and 0 give A, C, X.
    last = places.get(getWorkoutEntryKey(entry)) ?? last + 0.5;
    return { entry, rank: last };
  });
  return ranked.toSorted((a, b) => a.rank - b.rank).map(({ entry }) => entry);
}

/** Symbols and the numbers of sets don't count. */
const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

function mergeEntry(before: WorkoutDataEntry, after: WorkoutDataEntry, now: WorkoutDataEntry) {
  if (before.exerciseCode !== after.exerciseCode) return takeBackReplacement(before, after, now);
  const fields = new Set([...Object.keys(before), ...Object.keys(after)]) as Set<keyof WorkoutDataEntry>;
  const merged: WorkoutDataEntry = { ...now };
  for (const field of fields) {
    // Skips what the change didn't alter and what has been altered again since.
    if (isSame(before[field], after[field]) || !isSame(now[field], after[field])) continue;
    if (field in before) Object.assign(merged, { [field]: before[field] });
    else delete merged[field];
  }
  // The loop treats the sets as one field, so where there are sets now, the merge set by set
  // replaces its outcome.
  return {
    ...merged,
    ...(now.exerciseData && {
      exerciseData: mergeSets(before.exerciseData ?? [], after.exerciseData ?? [], now.exerciseData),
    }),
  };
}

const isSameSet = (a: ExerciseSet | undefined, b: ExerciseSet | undefined) =>
  a !== undefined && b !== undefined && isSame({ ...a, setNumber: 0 }, { ...b, setNumber: 0 });

/** Sets have no names, so the change is looked for between those that it left alone at both ends. */
function mergeSets(before: ExerciseSet[], after: ExerciseSet[], now: ExerciseSet[]): ExerciseSet[] {
  if (isSame(before, after)) return now;
  const shorter = Math.min(before.length, after.length);
  let first = 0;
  while (first < shorter && isSameSet(before[first], after[first])) first += 1;
  let last = 0;
  // Stopping at `shorter - first` keeps head and tail from overlapping. If a fourth blank set
  // joins three, the head takes three and the tail none, which leaves the fourth as the change.
  while (last < shorter - first && isSameSet(before.at(-1 - last), after.at(-1 - last))) last += 1;
  const old = before.slice(first, before.length - last);
  const changed = after.slice(first, after.length - last);
  const merged = Array.from({ length: Math.max(old.length, changed.length) }, (_, at) =>
    mergeSet(old[at], changed[at], now[first + at]),
  );
  // For a, b, c before and a, c after, the head and tail are one set each, so b returns between
  // them. Sets behind the changed stretch stay, also those added since.
  return numberSets([
    ...now.slice(0, first),
    ...merged.filter((set) => set !== undefined),
    ...now.slice(first + changed.length),
  ]);
}

function mergeSet(
  before: ExerciseSet | undefined,
  after: ExerciseSet | undefined,
  now: ExerciseSet | undefined,
): ExerciseSet | undefined {
  if (!after) return before;
  if (!now) return undefined;
  // An added set stays only if it has progress and differs from what the change left.
  if (!before) return isSameSet(after, now) || !hasProgress(now) ? undefined : now;
  const isDoneByChange =
    before.setCompleted !== after.setCompleted && now.setCompleted === after.setCompleted;
  // A measurement that the change added has no old version, so `?? []` drops it if it is still the
  // same.
  return {
    ...now,
    ...(isDoneByChange && { setCompleted: before.setCompleted === true }),
    setMeasurements: (now.setMeasurements ?? []).flatMap((one) => mergeMeasurement(before, after, one) ?? []),
  };
}

function mergeMeasurement(before: ExerciseSet, after: ExerciseSet, now: SetMeasurement) {
  const findIn = ({ setMeasurements = [] }: ExerciseSet) =>
    setMeasurements.find(({ measurementCode }) => measurementCode === now.measurementCode);
  const [old, changed] = [findIn(before), findIn(after)];
  // With nothing before and 8 from the change, a present 8 goes back to nothing, but a 9 stays.
  return isSame(old, changed) || !isSame(now, changed) ? now : old;
}
