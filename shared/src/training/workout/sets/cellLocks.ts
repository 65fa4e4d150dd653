import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { numberSets, setNumberOf } from './setNumbers.ts';
import { parseAdditionalData } from '../workoutDataTypes.ts';

/** Planned cells that somebody wrote themselves, which planning leaves alone. */

/** Names a cell in an entry's `progressionLocks`. */
export const cellLock = (setNumber: number, measurementCode: string) => `${setNumber}:${measurementCode}`;

export function readCellLocks(entry: WorkoutDataEntry): readonly string[] {
  const locks = parseAdditionalData(entry)?.progressionLocks;
  return Array.isArray(locks) ? locks.filter((one) => typeof one === 'string') : [];
}

/** The codes of a set's cells that are locked. */
export const lockedCodes = (entry: WorkoutDataEntry, setNumber: number): string[] =>
  readCellLocks(entry).flatMap((lock) => {
    const [number, code = ''] = lock.split(':');
    return number === String(setNumber) ? code : [];
  });

export function withCellLocks(entry: WorkoutDataEntry, locks: readonly string[]): WorkoutDataEntry {
  const before = readCellLocks(entry);
  if (locks.length === before.length && locks.every((lock) => before.includes(lock))) return entry;
  const { progressionLocks: _before, ...others } = parseAdditionalData(entry) ?? {};
  return { ...entry, additionalData: locks.length > 0 ? { ...others, progressionLocks: locks } : others };
}

export function setCellLock(
  entry: WorkoutDataEntry,
  setNumber: number,
  measurementCode: string,
  isLocked: boolean,
): WorkoutDataEntry {
  const lock = cellLock(setNumber, measurementCode);
  const others = readCellLocks(entry).filter((one) => one !== lock);
  return withCellLocks(entry, isLocked ? [...others, lock] : others);
}

/** The entry with these of its sets, or more, in this order. They are numbered anew, and their locks go along. */
export function withOrderedSets(entry: WorkoutDataEntry, sets: ExerciseSet[]): WorkoutDataEntry {
  const before = entry.exerciseData ?? [];
  const numbers = new Map(sets.map((set, index) => [set, index + 1]));
  const locks = readCellLocks(entry).flatMap((lock) => {
    const [number = '', code = ''] = lock.split(':');
    const set = before.find((one, index) => String(setNumberOf(one, index)) === number);
    const moved = set && numbers.get(set);
    return moved ? cellLock(moved, code) : [];
  });
  return { ...withCellLocks(entry, locks), exerciseData: numberSets(sets) };
}
