import type { BenchJob } from '../../../scripts/benchJob.ts';
import { createExerciseCatalogSearch } from './createExerciseCatalogSearch.ts';

const EQUIPMENT = [
  'Barbell',
  'Dumbbell',
  'Kettlebell',
  'Cable',
  'Machine',
  'Band',
  'Landmine',
  'Ring',
  'Sandbag',
  'Smith',
];
const MANNERS = [
  'Incline',
  'Decline',
  'Single Leg',
  'Single Arm',
  'Seated',
  'Standing',
  'Close Grip',
  'Wide Grip',
];
const STARTS = ['Paused', 'Tempo', 'Explosive', 'Slow'];
const MOVES = [
  'Bench Press',
  'Romanian Deadlift',
  'Pull-Up',
  'Biceps Curl',
  'Squat',
  'Lunge',
  'Row',
  'Chest Fly',
  'Crunch',
  'Dip',
];

const exercises = MOVES.flatMap((move) =>
  EQUIPMENT.flatMap((equipment) =>
    MANNERS.flatMap((manner) =>
      STARTS.map((start) => ({
        exerciseCode: `${start}.${manner}.${equipment}.${move}`,
        exerciseName: `${start} ${manner} ${equipment} ${move}`,
        exerciseTranslations: [{ exerciseName: `${manner} ${move} with ${equipment}` }],
      })),
    ),
  ),
).slice(0, 3000);

/** The first mistyped query also indexes all names. */
function slowestAnswer(): number {
  const search = createExerciseCatalogSearch(exercises);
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
