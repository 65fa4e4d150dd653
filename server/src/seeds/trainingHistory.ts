import { randomUUID } from 'node:crypto';
import type { SetMeasurement, Workout, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { toEntries } from '../library/plan.ts';
import { STARTER_TEMPLATES } from '../workouts/starterTemplates.table.ts';

const HOUR_MS = 60 * 60 * 1000;
const DAY_MS = 24 * HOUR_MS;
const SESSION_SECONDS = 3300;

/** How many hours earlier than usual each session took place, because people don't train at a fixed time. */
const HOURS_EARLIER = [0, 1, 0, 11, 2, 0, 1, 10, 0, 5];

interface History {
  sessions: number;
  daysBetween: number;
  /** How many of the starter workouts take turns. */
  workouts: number;
  /** Kilograms from one session of a workout to its next. */
  step: number;
  nowMs: number;
}

type Logged = Workout & { workoutId: string };

/** Finished logs, the last one yesterday. Each time a workout comes round, the bar is a little heavier. */
export function trainingHistory({ sessions, daysBetween, workouts, step, nowMs }: History): Logged[] {
  const plans = STARTER_TEMPLATES.slice(0, workouts).map(({ title, exercises }) => ({
    title,
    entries: toEntries(exercises),
  }));
  return Array.from({ length: sessions }, (_none, index) => {
    const back = sessions - 1 - index;
    const earlier = (HOURS_EARLIER[back % HOURS_EARLIER.length] ?? 0) * HOUR_MS;
    const endedMs = nowMs - DAY_MS - back * daysBetween * DAY_MS - earlier;
    const startedAt = new Date(endedMs - SESSION_SECONDS * 1000).toISOString();
    const plan = plans[index % workouts];
    const heavier = Math.floor(index / workouts) * step;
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
          ? startingWeight(exerciseOrder) + heavier
          : doneOf(planned.measurementPlaceholder, setIndex),
    })),
  })),
});

/** The first exercises of a workout are its heavy ones. */
const startingWeight = (exerciseOrder: number) => Math.max(10, 60 - exerciseOrder * 15);

/** The repetitions done of a planned range: its top in the first set, and one less in each further set. */
function doneOf(planned: SetMeasurement['measurementPlaceholder'], setIndex: number) {
  if (typeof planned !== 'string') return planned ?? null;
  const [low = 0, high = low] = planned.split('-').map(Number);
  return Math.max(low, high - setIndex);
}
