import { createContext, useCallback, useContext, useMemo, type ReactNode } from 'react';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { getWorkoutEntryKey, isMatchingWorkoutEntry } from '@corvanta/shared/src/workout/workoutEntries';
import { useStorePart } from '#/hooks/useStorePart';
import type { ExternalStore } from '#/lib/stores/createExternalStore';
import { activeWorkoutStore, getActiveEntries } from './activeWorkoutStore';

/** Where cards, rows and cells read from: the open workout, or one that is only looked at. */
export type WorkoutEntriesSource = Pick<
  ExternalStore<readonly WorkoutDataEntry[]>,
  'getSnapshot' | 'subscribe'
>;

const activeEntries: WorkoutEntriesSource = {
  getSnapshot: getActiveEntries,
  subscribe: activeWorkoutStore.subscribe,
};

const WorkoutEntriesContext = createContext(activeEntries);

/** Lets the cards below show these entries instead of the open workout's. */
export function WorkoutEntriesProvider({
  entries,
  children,
}: {
  entries: readonly WorkoutDataEntry[];
  children: ReactNode;
}) {
  const source = useMemo(() => ({ getSnapshot: () => entries, subscribe: () => () => {} }), [entries]);
  return <WorkoutEntriesContext value={source}>{children}</WorkoutEntriesContext>;
}

/**
 * A part of the entries. The caller is drawn again only when that part changes, so whoever draws a card reads its
 * name and set numbers, a row its set, and a cell its measurement alone.
 */
export const useWorkoutEntries = <Part,>(
  select: (entries: readonly WorkoutDataEntry[]) => Part,
  isEqual?: (a: Part, b: Part) => boolean,
): Part => useStorePart(useContext(WorkoutEntriesContext), select, isEqual);

/** The keys of the entries in workout order; changes when one comes, goes or moves. */
export const useEntryKeys = () =>
  useWorkoutEntries((entries) => entries.map(getWorkoutEntryKey), haveSameItems);

export const useEntry = (entryKey: string): WorkoutDataEntry | undefined =>
  useWorkoutEntries((entries) => findEntry(entries, entryKey));

/** A part of one entry, such as its name; `isEqual` as in `useWorkoutEntries`. */
export const useEntryPart = <Part,>(
  entryKey: string,
  select: (entry: WorkoutDataEntry | undefined) => Part,
  isEqual?: (a: Part, b: Part) => boolean,
): Part => useWorkoutEntries((entries) => select(findEntry(entries, entryKey)), isEqual);

/** The numbers of an entry's sets; changes when a set comes or goes, not when it is typed into. */
export const useSetNumbers = (entryKey: string) =>
  useEntryPart(entryKey, (entry) => (entry?.exerciseData ?? []).map(numberOf), haveSameItems);

export const useSet = (entryKey: string, setNumber: number): ExerciseSet | undefined =>
  useEntryPart(entryKey, (entry) => findSet(entry, setNumber));

/** How to look a set up when something is pressed, without being drawn again with it. */
export function useSetReader(entryKey: string, setNumber: number): () => ExerciseSet | undefined {
  const { getSnapshot } = useContext(WorkoutEntriesContext);
  return useCallback(
    () => findSet(findEntry(getSnapshot(), entryKey), setNumber),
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

const findEntry = (entries: readonly WorkoutDataEntry[], entryKey: string) =>
  entries.find((entry) => isMatchingWorkoutEntry(entry, entryKey));

const findSet = (entry: WorkoutDataEntry | undefined, setNumber: number) =>
  entry?.exerciseData?.find((set, index) => numberOf(set, index) === setNumber);

const numberOf = (set: ExerciseSet, index: number) => set.setNumber ?? index + 1;

export const haveSameItems = <Item,>(a: readonly Item[], b: readonly Item[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);
