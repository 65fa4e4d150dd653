import { randomUUID } from 'node:crypto';
import type {
  SetMeasurement,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { toEntries } from '../training/library/plan.ts';
import { STARTER_TEMPLATES } from '../training/workouts/starterTemplates.table.ts';

const DAY_MS = 24 * 60 * 60 * 1000;
const SESSION_SECONDS = 3300;
const PLATES = 2.5;

/** At which hour each session ended, because people don't train at a fixed time. */
const END_HOURS = [19, 18, 19, 8, 17, 19, 18, 9, 19, 14];

/** What each exercise began with, in kilograms. */
const FIRST_LOADS: Readonly<Record<string, number>> = {
  'BARBELL.SQUAT': 60,
  'BARBELL.BENCH.PRESS': 45,
  'BARBELL.ROW': 40,
  'DUMBBELL.SHOULDER.PRESS': 12.5,
  'INCLINE.DUMBBELL.BENCH.PRESS': 15,
  'LATERAL.RAISE': 5,
  'TRICEPS.PUSHDOWN': 17.5,
  'SEATED.CABLE.ROW': 35,
  'FACE.PULL': 12.5,
  'DUMBBELL.CURL': 7.5,
  'ROMANIAN.DEADLIFT': 50,
  'LEG.PRESS': 80,
  'SEATED.LEG.CURL': 25,
  'STANDING.CALF.RAISE': 40,
};

interface History {
  sessions: number;
  daysBetween: number;
  /** How many of the starter workouts take turns. */
  workouts: number;
  /** By which share of the first loads the last ones are heavier. */
  gained: number;
  /** How much earlier in the day somebody trains than others. */
  earlierMs?: number;
  nowMs: number;
}

type Logged = Workout & { workoutId: string };

/** Finished logs, the last one yesterday. The loads rise from the first to the last. */
export function trainingHistory({
  sessions,
  daysBetween,
  workouts,
  gained,
  earlierMs = 0,
  nowMs,
}: History): Logged[] {
  const plans = STARTER_TEMPLATES.slice(0, workouts).map(({ title, exercises }) => ({
    title,
    entries: toEntries(exercises),
  }));
  return Array.from({ length: sessions }, (_none, index) => {
    const back = sessions - 1 - index;
    const usualMs = new Date(nowMs - DAY_MS - back * daysBetween * DAY_MS).setHours(
      END_HOURS[back % END_HOURS.length] ?? 0,
      20 + (back % 7) * 5,
      0,
      0,
    );
    const endedMs = usualMs - earlierMs;
    const startedAt = new Date(endedMs - SESSION_SECONDS * 1000).toISOString();
    const plan = plans[index % workouts];
    const heavier = 1 + (gained * index) / sessions;
    return {
      workoutId: randomUUID(),
      workoutType: 'Log',
      workoutTitle: plan?.title ?? null,
      workoutLogStartedAt: startedAt,
      workoutLogEndedAt: new Date(endedMs).toISOString(),
      workoutLogDuration: SESSION_SECONDS,
      createdAt: startedAt,
      updatedAt: new Date(endedMs).toISOString(),
      workoutData: (plan?.entries ?? []).map((entry) => toDone(entry, heavier)),
    };
  });
}

const toDone = (
  { exerciseCode, exerciseName, exerciseOrder = 0, exerciseData = [] }: WorkoutDataEntry,
  heavier: number,
): WorkoutDataEntry => ({
  ...(exerciseCode && { exerciseCode }),
  ...(exerciseName && { exerciseName }),
  exerciseOrder,
  exerciseData: exerciseData.map((set, setIndex) => ({
    ...set,
    setCompleted: true,
    setMeasurements: (set.setMeasurements ?? []).map((planned): SetMeasurement => ({
      ...planned,
      measurementValue:
        planned.measurementCode === 'WEIGHT'
          ? Math.round(((FIRST_LOADS[exerciseCode ?? ''] ?? 10) * heavier) / PLATES) * PLATES
          : doneOf(planned.measurementPlaceholder, setIndex),
    })),
  })),
});

/** The repetitions done of a planned range: its top in the first set, and one less in each further set. */
function doneOf(planned: SetMeasurement['measurementPlaceholder'], setIndex: number) {
  if (typeof planned !== 'string') return planned ?? null;
  const [low = 0, high = low] = planned.split('-').map(Number);
  return Math.max(low, high - setIndex);
}
