import { hasProgress } from '../workout/log/loggedProgress.ts';
import { numberSets } from '../workout/sets/setNumbers.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isPendingSync, parseAdditionalData } from '../workout/workoutDataTypes.ts';

/** Stays the same while an import fills the entry in. */
export function importRowKey(entry: WorkoutDataEntry): string | undefined {
  const key = parseAdditionalData(entry)?.importRowKey;
  return typeof key === 'string' && key ? key : undefined;
}

/** Holds the place of an exercise that the import is still to tell. */
export const isImportPlaceholder = (entry: WorkoutDataEntry) =>
  parseAdditionalData(entry)?.isImportPlaceholder === true;

export const awaitsImport = (entry: WorkoutDataEntry) =>
  isPendingSync(entry) || isImportPlaceholder(entry) || entry.exerciseThumbnailPending === true;

/** The entries of a workout that was opened before its import was done, with what has arrived since. */
export function fillSessionFromImport(
  entries: WorkoutDataEntry[],
  imported: readonly WorkoutDataEntry[],
): WorkoutDataEntry[] {
  if (!entries.some(awaitsImport)) return entries;
  return entries.map((entry, index) => {
    const found = awaitsImport(entry) && findImported(entry, index, imported);
    return found && !isPendingSync(found) ? asImported(entry, found) : entry;
  });
}

function findImported(entry: WorkoutDataEntry, index: number, imported: readonly WorkoutDataEntry[]) {
  const key = importRowKey(entry);
  if (key) return imported.find((one) => importRowKey(one) === key);
  const isSame = (one: WorkoutDataEntry | undefined) => one?.exerciseCode === entry.exerciseCode;
  const inPlace = imported[index];
  if (isSame(inPlace) || isPendingSync(entry) || isImportPlaceholder(entry)) return inPlace;
  return imported.find(isSame);
}

/** What the person did and typed stays: the sets that they touched, and their note. */
function asImported(entry: WorkoutDataEntry, imported: WorkoutDataEntry): WorkoutDataEntry {
  const { workoutDataType: _waits, additionalData, ...own } = entry;
  const sets = own.exerciseData ?? [];
  const others = (imported.exerciseData ?? []).map((set) => ({ ...set, setCompleted: false }));
  const isTouched = sets.some(hasProgress);
  return {
    ...own,
    ...(additionalData !== undefined && !isImportPlaceholder(entry) && { additionalData }),
    ...imported,
    ...(own.entryKey !== undefined && { entryKey: own.entryKey }),
    ...(own.exerciseNotes?.trim() && { exerciseNotes: own.exerciseNotes }),
    exerciseThumbnailUrl: imported.exerciseThumbnailUrl ?? null,
    exerciseThumbnailPending: imported.exerciseThumbnailPending ?? false,
    creatorProfileId: imported.creatorProfileId ?? null,
    exerciseData: numberSets(isTouched ? [...sets, ...others.slice(sets.length)] : others),
  };
}
