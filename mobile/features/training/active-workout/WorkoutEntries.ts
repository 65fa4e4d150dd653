import { findSet, setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type {
  ExerciseSet,
  SetMeasurement,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { findWorkoutEntry, getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { useCallback } from 'react';
import { useStorePart } from '#/hooks/useStorePart';
import { haveSameItems } from '#/utils/haveSameItems';
import { useEntriesHolder } from './EntriesHolder';

/**
 * Reads a part of the entries. The caller is drawn again only when that part changes. So a card should read its name
 * and set numbers, a row its set, and a cell only its measurement.
 */
export const useWorkoutEntries = <Part>(
  select: (entries: readonly WorkoutDataEntry[]) => Part,
  isEqual?: (a: Part, b: Part) => boolean,
): Part => useStorePart(useEntriesHolder(), select, isEqual);

/**
 * All entries. The list changes only when an entry is added, removed or moved, or when `describe` returns something
 * else for one.
 */
export const useEntriesBy = (describe: (entry: WorkoutDataEntry) => string) =>
  useWorkoutEntries(
    (entries) => entries,
    (a, b) =>
      a.length === b.length &&
      a.every((entry, index) => {
        const other = b[index];
        return entry === other || (other !== undefined && describe(entry) === describe(other));
      }),
  );

/** The keys of the entries in workout order. They change when an entry is added, removed or moved. */
export const useEntryKeys = () =>
  useWorkoutEntries((entries) => entries.map(getWorkoutEntryKey), haveSameItems);

export const useEntry = (entryKey: string): WorkoutDataEntry | undefined =>
  useWorkoutEntries((entries) => findWorkoutEntry(entries, entryKey));

/** A part of one entry, such as its name. It is selected again only when that entry has changed. */
export const useEntryPart = <Part>(
  entryKey: string,
  select: (entry: WorkoutDataEntry | undefined) => Part,
  isEqual?: (a: Part, b: Part) => boolean,
): Part => {
  const { getSnapshot, subscribe } = useEntriesHolder();
  const entry = { getSnapshot: () => findWorkoutEntry(getSnapshot(), entryKey), subscribe };
  return useStorePart(entry, select, isEqual);
};

/** The numbers of an entry's sets. They change when a set is added or removed, but not while a person types. */
export const useSetNumbers = (entryKey: string) =>
  useEntryPart(entryKey, (entry) => (entry?.exerciseData ?? []).map(setNumberOf), haveSameItems);

/** How to look a set up when something is pressed, without being drawn again with it. */
export function useSetReader(entryKey: string, setNumber: number): () => ExerciseSet | undefined {
  const { getSnapshot } = useEntriesHolder();
  return useCallback(
    () => findSet(findWorkoutEntry(getSnapshot(), entryKey), setNumber),
    [entryKey, getSnapshot, setNumber],
  );
}

export const useSetMeasurement = (
  entryKey: string,
  setNumber: number,
  code: string,
): SetMeasurement | undefined =>
  useEntryPart(entryKey, (entry) =>
    findSet(entry, setNumber)?.setMeasurements?.find((one) => one.measurementCode === code),
  );
