import { isCalled, isMainLift, readPlaces, sharesName, withRest } from './planEntries.ts';
import type { Rest } from '../lines/rests.ts';
import type { Day } from './Block.ts';

type Entry = Day['entries'][number];

/** Gives each exercise the rest that is said of it, unless it has one. Without any for one of the rests nothing changes. */
export function giveRests(days: readonly Day[], rests: readonly Rest[]): boolean {
  const all = days.flatMap(({ entries }) => entries);
  const isMeant = ({ names }: Rest, entry: Entry, index: number, { length }: readonly Entry[]): boolean => {
    if (!names || entry.exerciseNotes === names) return true;
    const places = readPlaces(names, length);
    if (places) return index >= places.from && index < places.to;
    const name = entry.exerciseName ?? '';
    // Beside a bench press, an incline press isn't meant by "bench press".
    const isExact = all.some(({ exerciseName }) => isCalled(exerciseName ?? '', names));
    return isMainLift(name, names) ?? (isExact ? isCalled(name, names) : sharesName(name, names));
  };
  if (!rests.every((rest) => days.some(({ entries }) => entries.some((...entry) => isMeant(rest, ...entry)))))
    return false;
  // "90 s for all, 3 min for the first two"
  for (const rest of rests.toSorted((a, b) => Number(!a.names) - Number(!b.names))) {
    for (const day of days) {
      day.entries = day.entries.map((...entry) =>
        isMeant(rest, ...entry) ? withRest(entry[0], rest.seconds) : entry[0],
      );
    }
  }
  return true;
}
