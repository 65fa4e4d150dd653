import type { WrittenEntry } from '../values/WrittenSet.ts';
import type { SaidSet } from './tellParts.ts';

const MOVING = /\b(?:recover|recuper|jog|trot|walk|camina)/i;

/** "5 min rest" below "10x400 m, 1 min rest" comes before the next part of the session. */
export function restBehindPart({ exerciseData, exerciseNotes }: WrittenEntry, seconds: number) {
  const sets: readonly SaidSet[] = exerciseData ?? [];
  const last = JSON.stringify(sets.at(-1)?.setMeasurements);
  if (!last?.includes('DISTANCE')) return;
  const first = sets.findLastIndex((set) => JSON.stringify(set.setMeasurements) !== last) + 1;
  const isTold = last.includes('REST') || MOVING.test(`${exerciseNotes} ${sets.at(-1)?.said}`);
  const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds };
  // Between the repeats nobody has said how to rest.
  for (const set of isTold ? sets.slice(-1) : first > 0 ? sets.slice(first) : [])
    set.setMeasurements = [
      ...(set.setMeasurements ?? []).filter(({ measurementCode: code }) => code !== 'REST'),
      rest,
    ];
}
