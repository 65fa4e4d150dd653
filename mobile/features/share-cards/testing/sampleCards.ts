import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { createTranslate, findText, inEnglish } from '@corvanta/shared/src/localization/phrase';
import { TEXTS } from '@corvanta/shared/src/localization/spanish/spanish.table';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { buildWeeklyWorkoutStats } from '@corvanta/shared/src/share-cards/data/weeklyWorkoutStats';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/** A way around a lake, with a bay and a pier. */
const LAKE = encodePolyline(
  Array.from({ length: 90 }, (_, index) => {
    const angle = (index / 88) * 2 * Math.PI;
    const reach = 0.008 * (1 + 0.22 * Math.sin(3 * angle) + 0.12 * Math.cos(5 * angle + 1));
    return { lat: 47.37 + reach * Math.sin(angle) * 0.8, lng: 8.54 + reach * 1.9 * Math.cos(angle) };
  }),
);

const run: Partial<FitnessActivity> = {
  activityType: 'RUN',
  activityId: 'run',
  title: 'Lakeside loop',
  startedAt: '2026-05-14T06:42:00Z',
  endedAt: '2026-05-14T07:34:18Z',
  durationSeconds: 3138,
  distanceMeters: 10_240,
  elevationGainMeters: 86,
  averageHeartRate: 152,
  activeEnergyKcal: 684,
  location: 'Zurich',
  routePolyline: LAKE,
  splits: [312, 309, 306, 304, 308, 301, 299, 303, 296, 291].map((seconds, index) => ({
    index: index + 1,
    distanceMeters: 1000,
    seconds,
    paceSecondsPerKm: seconds,
  })),
};

const set = (weight: number, reps: number) => ({
  setCompleted: true,
  setMeasurements: [
    { measurementCode: 'WEIGHT', measurementValue: weight },
    { measurementCode: 'REPS', measurementValue: reps },
  ],
});

const exercise = (exerciseCode: string, exerciseName: string, sets: [number, number][]) => ({
  exerciseCode,
  exerciseName,
  exerciseData: sets.map(([weight, reps]) => set(weight, reps)),
});

const strength = {
  workoutId: 'push',
  workoutType: 'Log',
  workoutTitle: 'Push day',
  workoutLogStartedAt: '2026-05-14T17:05:00Z',
  workoutLogEndedAt: '2026-05-14T18:02:00Z',
  workoutLogDuration: 3420,
  workoutData: [
    exercise('BENCH_PRESS', 'Bench press', [
      [80, 8],
      [85, 6],
      [90, 5],
      [90, 4],
    ]),
    exercise('OVERHEAD_PRESS', 'Overhead press', [
      [50, 8],
      [52.5, 6],
      [52.5, 6],
    ]),
    exercise('INCLINE_PRESS', 'Incline dumbbell press', [
      [28, 10],
      [28, 10],
      [28, 9],
    ]),
    exercise('DIPS', 'Dips', [
      [10, 12],
      [10, 10],
      [10, 9],
    ]),
    exercise('LATERAL_RAISE', 'Lateral raise', [
      [12, 15],
      [12, 14],
      [12, 12],
    ]),
    exercise('TRICEPS', 'Triceps pushdown', [
      [30, 12],
      [30, 12],
      [32.5, 10],
    ]),
  ],
  muscleUsage: [
    ['PECTORALIS_MAJOR', 38],
    ['ANTERIOR_DELTOID', 22],
    ['TRICEPS_BRACHII', 20],
    ['LATERAL_DELTOID', 12],
    ['RECTUS_ABDOMINIS', 8],
  ].map(([muscleCode, targetPercentage], index) => ({ muscleCode, targetPercentage, isPrimary: index < 3 })),
  workoutAchievements: [
    {
      achievementType: 'PERSONAL_BEST_WEIGHT',
      exerciseCode: 'BENCH_PRESS',
      newValue: 90,
      previousValue: 85,
      measurementCode: 'WEIGHT',
    },
  ],
} as unknown as Workout;

const about = (activity: Partial<FitnessActivity>, rest: Partial<CardContext> = {}): CardContext => ({
  workout: {},
  activity: activity as FitnessActivity,
  measurementSystem: 'metric',
  t: inEnglish,
  locale: 'en-US',
  ...rest,
});

const aboutWorkout = (workout: Workout): CardContext => ({
  ...about({}),
  activity: null,
  workout,
  weeklyStats: buildWeeklyWorkoutStats(workout),
});

/** What looks are tried with. */
export const sampleCards: Readonly<Record<string, CardContext>> = {
  run: about(run),
  workout: aboutWorkout(strength),
  swim: about({
    activityType: 'SWIM',
    activityId: 'swimming',
    title: 'Morning Swim',
    startedAt: '2026-05-14T05:30:00Z',
    endedAt: '2026-05-14T06:06:40Z',
    durationSeconds: 2200,
    distanceMeters: 1500,
    source: 'GARMIN',
    sourceAttribution: 'Garmin Forerunner 965',
  } as Partial<FitnessActivity>),
  long: about(
    { ...run, title: 'Sunday long run with Amélie through the old vineyards & home' },
    { measurementSystem: 'imperial' },
  ),
  foreign: about({ ...run, title: '朝のラン 🏃 皇居一周' }),
  bare: about({
    activityType: 'YOGA',
    title: '',
    startedAt: '2026-05-14T18:00:00Z',
    endedAt: '2026-05-14T18:00:00Z',
    durationSeconds: 0,
  }),
  ride: about({ ...run, activityType: 'CYCLE', activityId: 'ride', title: 'Over the pass', splits: [] }),
  /** In Spanish: capitals with accents, more exercises than any list has rows for, and names longer than a row. */
  spanish: {
    ...aboutWorkout({
      ...strength,
      workoutTitle: 'Ñoñería, número único de Ángel',
      workoutData: Array.from({ length: 15 }, (_, index) =>
        exercise(
          `PRESS_${index}`,
          index % 4 === 0
            ? 'Press de hombros con mancuernas a una mano, sentado en banco'
            : 'Flexión húngara',
          [[20, 12]],
        ),
      ),
    } as unknown as Workout),
    t: createTranslate((source, hint) => findText(TEXTS, source, hint)),
  },
  plain: aboutWorkout({ workoutId: 'x', workoutTitle: 'Workout', workoutData: [] }),
};
