/*
 * Times five queries, well typed and mistyped, against a fresh search and reports the slowest,
 * which the job holds to its limit.
 */
import type { BenchJob } from '../../../../../scripts/benchJob.ts';
import { createExerciseCatalogSearch } from './createExerciseCatalogSearch.ts';
import { manyExercises } from '../testing/manyExercises.ts';

/** The first mistyped query also indexes all names. */
function slowestAnswer(): number {
  // Created anew for each run, since a reused search would already have its index and hide that
  // cost.
  const search = createExerciseCatalogSearch(manyExercises);
  const times = ['e', 'pullups', 'press bench', 'bnech pres', 'dumbell curls'].map((query) => {
    const started = performance.now();
    search(query);
    return performance.now() - started;
  });
  return Math.max(...times);
}

export const jobs: BenchJob[] = [
  {
    name: 'slowest of five searches among 3,000 exercises, in ms',
    atMost: 16,
    run: () => Promise.resolve(slowestAnswer()),
  },
];
