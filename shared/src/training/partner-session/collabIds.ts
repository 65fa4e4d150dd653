import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isKeptAlone, sharedName } from './keptAlone.ts';

type Entries = readonly WorkoutDataEntry[];

interface Stamped {
  exercises: WorkoutDataEntry[];
  /** Otherwise `exercises` is the very list that was given. */
  changed: boolean;
}

/** The name of an exercise or a set for everybody in a session. */
export const createCollabId = () =>
  `cid_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 10)}`;

/** Changes single entries. The list stays the same when all give themselves back. */
function changeEach(entries: WorkoutDataEntry[], change: (entry: WorkoutDataEntry) => WorkoutDataEntry) {
  const exercises = entries.map(change);
  const changed = exercises.some((entry, at) => entry !== entries[at]);
  return { exercises: changed ? exercises : entries, changed };
}

/** Names every exercise and set that has no name yet. */
export const stampCollabIds = (entries: WorkoutDataEntry[], createId = createCollabId): Stamped =>
  changeEach(entries, (entry) => {
    const sets = entry.exerciseData;
    const isNamed = sets?.every((set) => set.collabSetId) ?? true;
    if (entry.collabId && isNamed) return entry;
    return {
      ...entry,
      collabId: entry.collabId ?? createId(),
      ...(sets &&
        !isNamed && {
          exerciseData: sets.map((set) => (set.collabSetId ? set : { ...set, collabSetId: createId() })),
        }),
    };
  });

/** Gives exercises and sets without a name that of the same exercise in the source, each at most once. */
export function adoptCollabIdsIntoLocal(source: Entries, local: WorkoutDataEntry[]): Stamped {
  const used = new Set(local.map(({ collabId }) => collabId));
  return changeEach(local, (entry) => {
    const match = source.find(({ collabId, exerciseCode }) =>
      entry.collabId
        ? collabId === entry.collabId
        : collabId && !used.has(collabId) && exerciseCode === entry.exerciseCode,
    );
    if (!match?.collabId) return entry;
    used.add(match.collabId);
    const ids = new Map((match.exerciseData ?? []).map((set) => [set.setNumber, set.collabSetId]));
    const taken = new Set((entry.exerciseData ?? []).map((set) => set.collabSetId));
    const sets = (entry.exerciseData ?? []).map((set): ExerciseSet => {
      const collabSetId = set.collabSetId || !set.setNumber ? undefined : ids.get(set.setNumber);
      return collabSetId && !taken.has(collabSetId) ? { ...set, collabSetId } : set;
    });
    const isRenamed = sets.some((set, at) => set !== entry.exerciseData?.[at]);
    if (entry.collabId && !isRenamed) return entry;
    return { ...entry, collabId: match.collabId, ...(isRenamed && { exerciseData: sets }) };
  });
}

/**
 * Gives the names back that another copy of the log lacks, such as the one of the person's second device. Entries and
 * sets are known by their own keys.
 */
export function restoreCollabIds(known: Entries, local: WorkoutDataEntry[]): Stamped {
  const entriesByKey = new Map(known.map((entry) => [entry.entryKey, entry]));
  return changeEach(local, (entry) => {
    const before = entry.entryKey ? entriesByKey.get(entry.entryKey) : undefined;
    if (!before?.collabId || entry === before) return entry;
    const ids = new Map(
      (before.exerciseData ?? []).flatMap((set) => (set.setKey ? [[set.setKey, set.collabSetId]] : [])),
    );
    const sets = (entry.exerciseData ?? []).map((set): ExerciseSet => {
      const collabSetId = set.collabSetId || !set.setKey ? undefined : ids.get(set.setKey);
      return collabSetId ? { ...set, collabSetId } : set;
    });
    const isRenamed = sets.some((set, at) => set !== entry.exerciseData?.[at]);
    if (entry.collabId && !isRenamed) return entry;
    return {
      ...entry,
      collabId: entry.collabId ?? before.collabId,
      ...(isRenamed && { exerciseData: sets }),
    };
  });
}

/** Another device of the person's has given the same exercises names of its own: it has a session with this workout. */
export function areNamedElsewhere(known: Entries, local: Entries): boolean {
  const ids = new Map(known.map(({ entryKey, collabId }) => [entryKey, collabId]));
  return local.some(({ entryKey, collabId }) => {
    const before = entryKey && ids.get(entryKey);
    return Boolean(before && collabId && sharedName(before) !== sharedName(collabId));
  });
}

/** The names of exercises and sets that others know, too. */
export const sharedIdsOf = (entries: Entries): string[] =>
  entries
    .flatMap(({ collabId, exerciseData = [] }) => [
      collabId,
      ...exerciseData.map(({ collabSetId }) => collabSetId),
    ])
    .filter((id): id is string => id !== undefined && !isKeptAlone(id));
