/*
 * Applies one change, then a later one, and checks what remains once only the first is taken back.
 * Every case starts with bench and squat at three open sets each, and `say` turns the result into
 * one line that can be compared.
 */
import { expect, it } from 'vitest';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { settleEntries } from '../arrangeEntries.ts';
import { completeSets } from '../sets/completeSets.ts';
import { addSet, enterMeasurement, removeSet } from '../sets/editSets.ts';
import { takeBackChange } from './takeBackChange.ts';
import { changeEntry } from '../workoutEntries.ts';

const set = (setNumber: number, reps: number | null = null): ExerciseSet => ({
  setNumber,
  setCompleted: false,
  setMeasurements: [{ measurementCode: 'REPS', measurementValue: reps }],
});
const entry = (entryKey: string): WorkoutDataEntry => ({
  entryKey,
  exerciseCode: entryKey.toUpperCase(),
  exerciseData: [set(1), set(2), set(3)],
});

type Change = (entries: WorkoutDataEntry[]) => WorkoutDataEntry[];
/**
 * Lifts a change of one entry to the whole list, so that it can be combined with changes that add,
 * remove or reorder entries.
 */
const inBench =
  (change: (entry: WorkoutDataEntry) => WorkoutDataEntry): Change =>
  (entries) =>
    changeEntry(entries, 'bench', change);
const type = (number: number, reps: number) => inBench((one) => enterMeasurement(one, number, 'REPS', reps));
const without =
  (key: string): Change =>
  (entries) =>
    settleEntries(entries.filter(({ entryKey }) => entryKey !== key));
const adding =
  (key: string): Change =>
  (entries) =>
    settleEntries([...entries, entry(key)]);
/**
 * Does two things at once, a value and a mark, so taking it back has to undo both.
 */
const log = inBench((one) => completeSets(enterMeasurement(one, 1, 'REPS', 8), { upTo: 1 }));

/** "bench 8! - 5 | squat - - -": repetitions, and a mark for done sets. */
const say = (entries: readonly WorkoutDataEntry[]) =>
  entries
    .map(({ entryKey, exerciseData = [] }) =>
      [
        entryKey,
        ...exerciseData.map(
          ({ setCompleted, setMeasurements }) =>
            `${setMeasurements?.[0]?.measurementValue ?? '-'}${setCompleted ? '!' : ''}`,
        ),
      ].join(' '),
    )
    .join(' | ');

// The 9 typed over the logged 8 stays, but the set comes out open. An added fourth set goes when
// only set 1 was used since, and stays once it holds a 5 itself. The removed bench returns above
// squat, while the row added later keeps its place at the end.
it.each<[what: string, call: Change, since: Change, left: string]>([
  ['a logged set, with nothing since', log, (now) => now, 'bench - - - | squat - - -'],
  ['a logged set, and keeps the next one', log, type(2, 7), 'bench - 7 - | squat - - -'],
  ['a logged set, but not its later correction', log, type(1, 9), 'bench 9 - - | squat - - -'],
  ['an added set', inBench(addSet), type(1, 5), 'bench 5 - - | squat - - -'],
  ['an added set unless it was used', inBench(addSet), type(4, 5), 'bench - - - 5 | squat - - -'],
  ['a removed set', inBench((one) => removeSet(one, 2)), type(1, 5), 'bench 5 - - | squat - - -'],
  ['a removed exercise', without('bench'), adding('row'), 'bench - - - | squat - - - | row - - -'],
  ['an added exercise', adding('row'), type(3, 4), 'bench - - 4 | squat - - -'],
  ['a new order', (now) => settleEntries(now.toReversed()), type(1, 5), 'bench 5 - - | squat - - -'],
])('takes back %s', (_what, call, since, left) => {
  const before = settleEntries([entry('bench'), entry('squat')]);
  // The later change builds on `after`, so the three lists form one sequence of states.
  const after = call(before);
  expect(say(takeBackChange(before, after, since(after)))).toBe(left);
});
