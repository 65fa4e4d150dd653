import { manyExercises } from '@corvanta/shared/src/training/exercises/testing/manyExercises';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { BenchJob } from '../../../scripts/benchJob.ts';
import { database } from '../database';
import { surroundings } from '../surroundings';
import { saveLocalWorkout } from '../workouts/saveLocalWorkout';
import { observeFinishedLogRecords } from './finishedLogRecords';
import { clearLocalExercises } from './localExercises';
import { queryLocalExercises } from './queryLocalExercises';
import { seedExercises } from './seedExercises';

/** As long as real records are. */
const STEPS = [{ localeCode: 'en-US', steps: ['One step after the other. '.repeat(40)] }];
const exercises: Exercise[] = manyExercises.map((exercise) => ({
  ...exercise,
  publishStatusCode: 'PUBLISHED',
  exerciseInstructions: STEPS,
  updatedAt: '2026-01-01T00:00:00Z',
}));

const payloads = new Map(exercises.map((exercise) => [exercise.exerciseCode, JSON.stringify(exercise)]));

async function seed() {
  await clearLocalExercises();
  const started = performance.now();
  await seedExercises(exercises, { payloads, replaceExisting: true, findWinner: () => undefined });
  return performance.now() - started;
}

/** Writes the same rows again as plain SQL, one statement after another. */
async function writePlainly() {
  const rows = await database.fetchRaw<Record<string, string | number>>('SELECT * FROM exercises');
  const columns = Object.keys(rows[0] ?? {});
  const place = `(${columns.map(() => '?').join(', ')})`;
  await clearLocalExercises();
  const started = performance.now();
  await database.write(async () => {
    for (let start = 0; start < rows.length; start += 150) {
      const slice = rows.slice(start, start + 150);
      await database.execute(
        `INSERT INTO exercises VALUES ${slice.map(() => place).join(', ')}`,
        slice.flatMap((row) => Object.values(row)),
      );
    }
  });
  return performance.now() - started;
}

/** The longest time during which no other code could run. */
async function longestHold(work: () => Promise<unknown>) {
  let longest = 0;
  let last = performance.now();
  const watch = setInterval(() => {
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
  }, 1);
  await work();
  clearInterval(watch);
  return longest;
}

async function slowestAnswer() {
  await seed();
  let slowest = 0;
  for (const nameSearch of ['e', 'pullups', 'press bench', 'bnech pres', 'dumbell curls']) {
    const started = performance.now();
    await queryLocalExercises({ nameSearch });
    slowest = Math.max(slowest, performance.now() - started);
  }
  return slowest;
}

const LOGS = 1500;

const log = (index: number, weight: number): Workout => ({
  workoutId: `log-${index}`,
  workoutType: 'Log',
  workoutLogEndedAt: new Date(Date.UTC(2022, 0, 1 + index)).toISOString(),
  workoutData: Array.from({ length: 6 }, (_, place) => ({
    exerciseCode: exercises[(index * 5 + place) % 40]?.exerciseCode ?? '',
    exerciseData: Array.from({ length: 4 }, () => ({
      setCompleted: true,
      setMeasurements: [
        { measurementCode: 'WEIGHT', measurementValue: weight + place },
        { measurementCode: 'REPS', measurementValue: 8 },
      ],
    })),
  })),
});

async function fillLogs() {
  const [row] = await database.fetchRaw<{ count: number }>('SELECT count(*) AS count FROM workouts');
  if (row?.count) return;
  for (let index = 0; index < LOGS; index += 1) await saveLocalWorkout(log(index, 50 + (index % 50)));
}

/** The time from the end of a workout until its records are reported. */
async function timeOfOneMoreLog() {
  await fillLogs();
  let told = () => {};
  const next = () => new Promise<void>((done) => (told = done));
  const first = next();
  const stop = observeFinishedLogRecords.subscribe(() => told());
  await first;
  const started = performance.now();
  const changed = next();
  await saveLocalWorkout(log(Math.floor(surroundings.random() * LOGS), 200));
  await changed;
  stop();
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'slowest of five searches on the device among 3,000 exercises, in ms',
    atMost: 16,
    run: slowestAnswer,
  },
  {
    name: 'seeding 3,000 exercises, in times of the plain SQL',
    atMost: 2,
    run: async () => {
      const seeding = await seed();
      return seeding / (await writePlainly());
    },
  },
  { name: 'longest hold of the thread while seeding, in ms', atMost: 50, run: () => longestHold(seed) },
  { name: 'one more log among 1,500 until the records tell of it, in ms', atMost: 16, run: timeOfOneMoreLog },
];
