import { randomUUID } from 'node:crypto';
import type { SetMeasurement, Workout, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { STARTER_TEMPLATES } from '../workouts/starterTemplates.table.ts';

const DAY_MS = 24 * 60 * 60 * 1000;
const SESSION_SECONDS = 3300;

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
export const trainingHistory = ({ sessions, daysBetween, workouts, step, nowMs }: History): Logged[] =>
  Array.from({ length: sessions }, (_none, index) => {
    const endedMs = nowMs - DAY_MS - (sessions - 1 - index) * daysBetween * DAY_MS;
    const template = STARTER_TEMPLATES[index % workouts];
    const round = Math.floor(index / workouts);
    return {
      workoutId: randomUUID(),
      workoutType: 'Log',
      workoutTitle: template?.title ?? null,
      workoutLogStartedAt: new Date(endedMs - SESSION_SECONDS * 1000).toISOString(),
      workoutLogEndedAt: new Date(endedMs).toISOString(),
      workoutLogDuration: SESSION_SECONDS,
      createdAt: new Date(endedMs - SESSION_SECONDS * 1000).toISOString(),
      updatedAt: new Date(endedMs).toISOString(),
      workoutData: (template?.exercises ?? []).map(
        ([exerciseCode, exerciseName, sets, plan], exerciseOrder): WorkoutDataEntry => ({
          exerciseCode,
          exerciseName,
          exerciseOrder,
          exerciseData: Array.from({ length: sets }, (_set, setIndex) => ({
            setNumber: setIndex + 1,
            setCompleted: true,
            setMeasurements: Object.entries(plan).map(([measurementCode, planned]): SetMeasurement => ({
              measurementCode,
              measurementValue:
                measurementCode === 'WEIGHT'
                  ? startingWeight(exerciseOrder) + round * step
                  : doneOf(planned, setIndex),
              measurementPlaceholder: planned,
            })),
          })),
        }),
      ),
    };
  });

/** The first exercises of a workout are its heavy ones. */
const startingWeight = (exerciseOrder: number) => Math.max(10, 60 - exerciseOrder * 15);

/** Of a planned range its top in the first set, and one less in each that follows. */
function doneOf(planned: number | string | null, setIndex: number) {
  if (typeof planned !== 'string') return planned;
  const [low = 0, high = low] = planned.split('-').map(Number);
  return Math.max(low, high - setIndex);
}
