/*
 * Measures how much work one partner's change causes in a session of four phones joined by one
 * hub. Each run opens a fresh session, lets it settle, makes a single change on Ben's phone and
 * waits until it has settled again. Two jobs return the elapsed time, the third the number of cell
 * notifications on Mia's phone.
 */
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { addSet, enterMeasurement } from '../workout/sets/editSets.ts';
import { makeCellKey } from './cellKey.ts';
import { createHub } from './testing/createHub.ts';
import { settle } from './testing/createNetwork.ts';
import { createPhone, exercise } from './testing/phones.ts';

const EXERCISES = Array.from({ length: 12 }, (_, at) => exercise(`EXERCISE.${at}`, 5));

/** Four people in a long workout, where everybody has logged everything once. */
async function openSession() {
  const hub = createHub();
  const phones = ['mia', 'ben', 'eva', 'kai'].map((name, at) =>
    createPhone({ hub, name, ...(at === 0 ? { exercises: EXERCISES } : { isAdopting: true }) }),
  );
  for (const phone of phones) phone.comeOnline();
  // The three adopting phones need the exercises first, as each then logs into its own entries.
  await settle();
  for (const phone of phones) {
    // Each phone fills 12 × 5 = 60 weights, so the document holds 240 values before anything is
    // measured.
    phone.change((entries) =>
      entries.map((entry) =>
        (entry.exerciseData ?? []).reduce(
          (logged, set) => enterMeasurement(logged, set.setNumber ?? 1, 'WEIGHT', 60),
          entry,
        ),
      ),
    );
  }
  await settle();
  const [mia, ben] = phones;
  if (!mia || !ben) throw new Error('Nobody is there.');
  return { mia, ben };
}

/** Four phones do their part in this one process, so each is a good deal quicker. */
async function timeChange(change: (entry: WorkoutDataEntry) => WorkoutDataEntry) {
  const { ben } = await openSession();
  // Opening the session is left out of the time, waiting for the phones to settle is not.
  const start = performance.now();
  ben.change((entries) => entries.map((entry, at) => (at === 5 ? change(entry) : entry)));
  await settle();
  return performance.now() - start;
}

export const jobs: BenchJob[] = [
  {
    name: 'a partner’s key press reaches four phones (ms)',
    atMost: 16,
    // 72 differs from the 60 logged before, so there is a real change to pass on.
    run: () => timeChange((entry) => enterMeasurement(entry, 3, 'WEIGHT', 72)),
  },
  {
    name: 'cells of the other phone that a key press redraws',
    atMost: 1,
    run: async () => {
      const { mia, ben } = await openSession();
      let redrawn = 0;
      for (const { exerciseCode = '' } of EXERCISES) {
        for (const set of [1, 2, 3, 4, 5]) {
          // Subscribed after the session has settled, so the first round of logging isn't counted.
          mia.store.subscribeCell(makeCellKey(exerciseCode, set, 'WEIGHT'), () => (redrawn += 1));
        }
      }
      ben.change((entries) =>
        entries.map((entry, at) => (at === 5 ? enterMeasurement(entry, 3, 'WEIGHT', 72) : entry)),
      );
      await settle();
      // Zero would pass the limit of 1, though it means that the change never arrived.
      if (redrawn === 0) throw new Error('Nobody has heard of the key press.');
      return redrawn;
    },
  },
  { name: 'four phones take over a new set (ms)', atMost: 50, run: () => timeChange(addSet) },
];
