import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import {
  buildMuscleRecoverySelectionSections,
  type MuscleRecoveryStatus,
} from '@corvanta/shared/src/training/training-stats/muscleRecovery';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

const exercise = (exerciseCode: string, works: readonly string[], helps: readonly string[]) =>
  ({
    exerciseCode,
    exerciseMuscles: [
      ...works.map((muscleCode) => ({ muscleCode, isPrimary: true })),
      ...helps.map((muscleCode) => ({ muscleCode, isPrimary: false })),
    ],
  }) as Exercise;

const EXERCISES = new Map(
  [
    exercise('BARBELL.SQUAT', ['QUADRICEPS', 'GLUTEUS_MAXIMUS'], ['HAMSTRINGS', 'RECTUS_ABDOMINIS']),
    exercise('ROMANIAN.DEADLIFT', ['HAMSTRINGS', 'GLUTEUS_MAXIMUS'], ['LATISSIMUS_DORSI']),
    exercise('LEG.PRESS', ['QUADRICEPS'], ['GLUTEUS_MAXIMUS']),
  ].map((one) => [one.exerciseCode, one]),
);

const SETS = 4;
const DAY_MS = 86_400_000;
/** A made-up one: the rule only asks how long ago the workout was. */
const NOW_MS = Date.UTC(2026, 5, 10, 18);

/** Only these are shown: the others were not trained. */
const SHOWN = new Set(['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CORE', 'BACK', 'CHEST']);

/** How rested the body is so many days after a hard leg day, by the app's own rule. */
export function recoveryAfter(days: number) {
  const legDay = {
    workoutLogEndedAt: new Date(NOW_MS - days * DAY_MS).toISOString(),
    workoutData: [...EXERCISES.keys()].map((exerciseCode) => ({
      exerciseCode,
      exerciseData: Array.from({ length: SETS }, () => ({ setCompleted: true })),
    })),
  } as Workout;
  return buildMuscleRecoverySelectionSections({ workouts: [legDay], exercises: EXERCISES, nowMs: NOW_MS })
    .map((section) => ({
      ...section,
      items: section.items.filter(({ muscleGroupCode }) => SHOWN.has(muscleGroupCode)),
    }))
    .filter(({ items }) => items.length > 0);
}

/** Bright, since they lie on a body like paint. */
export const STATE_COLORS: Readonly<Record<MuscleRecoveryStatus, string>> = {
  recovered: '#22C55E',
  recovering: '#F59E0B',
  fatigued: '#EF4444',
};
