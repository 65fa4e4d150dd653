import { createMeantCheck, withRest } from './planEntries.ts';
import type { Rest } from '../lines/rests.ts';
import type { Day, ExerciseGroup } from './Block.ts';

/** Gives each exercise the rest that is said of it, unless it has one. Without any for one of the rests nothing changes. */
export function giveRests(days: readonly Day[], rests: readonly Rest[]): boolean {
  const isNamed = createMeantCheck(days);
  const isMeant = ({ names }: Rest, day: Day, index: number): boolean =>
    !names || day.entries[index]?.exerciseNotes === names || isNamed(names, day, index);
  const isKnown = (rest: Rest) =>
    days.some((day) => day.entries.some((_entry, index) => isMeant(rest, day, index)));
  if (!rests.every(isKnown)) return false;
  // "90 s for all, 3 min for the first two"
  for (const rest of rests.toSorted((a, b) => Number(!a.names) - Number(!b.names))) {
    for (const day of days) {
      day.entries = day.entries.map((entry, index) =>
        isMeant(rest, day, index) ? withRest(entry, rest.seconds) : entry,
      );
    }
  }
  return true;
}

/** "5 min rest" below "10x400 m, 1 min rest" comes before the next part of the session. */
export function restBehindPart(days: readonly Day[], seconds: number): boolean {
  const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds };
  const rested = days.flatMap(({ entries }) => {
    const { exerciseData, exerciseNotes } = entries.at(-1) ?? {};
    const sets = exerciseData ?? [];
    const last = JSON.stringify(sets.at(-1)?.setMeasurements);
    const first = sets.findLastIndex((set) => JSON.stringify(set.setMeasurements) !== last) + 1;
    const isTold = last?.includes('REST') || MOVING.test(exerciseNotes ?? '');
    // Between the repeats nobody has said how to rest.
    const meant = isTold ? sets.slice(-1) : first > 0 ? sets.slice(first) : [];
    return last?.includes('DISTANCE') ? meant : [];
  });
  for (const set of rested)
    set.setMeasurements = [
      ...(set.setMeasurements ?? []).filter(({ measurementCode: code }) => code !== 'REST'),
      rest,
    ];
  return rested.length > 0;
}
const MOVING = /\b(?:recover|recuper|jog|trot|walk|camina)/i;

export interface GroupRest {
  group: ExerciseGroup;
  days: readonly Day[];
}

/** Whoever does several exercises in turn rests behind the last of them. */
export function restBehindGroups(rests: readonly GroupRest[]) {
  for (const { group, days } of rests) {
    for (const { entries } of days) {
      const last = entries.findLastIndex((entry) => entry.exerciseGroupId === group.name.toLowerCase());
      const entry = entries[last];
      if (entry && group.pause) entries[last] = withRest(entry, group.pause, true);
    }
  }
}
