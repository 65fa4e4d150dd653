import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

type Plan = Record<string, MeasurementValue | [value: MeasurementValue, planned: MeasurementValue]>;

/** A value alone is a plan; a pair is what was logged and what was planned. */
const toSet = (plan: Plan, more: ExerciseSet = {}): ExerciseSet => ({
  ...more,
  setMeasurements: Object.entries(plan).map(([measurementCode, value]): SetMeasurement => {
    const [logged, planned] = Array.isArray(value) ? value : [null, value];
    return { measurementCode, measurementValue: logged, measurementPlaceholder: planned };
  }),
});

const exercise = (exerciseCode: string, exerciseName: string, sets: ExerciseSet[]): WorkoutDataEntry => ({
  exerciseCode,
  exerciseName,
  exerciseData: sets,
});

/** A workout in the middle, with every kind of cell. */
export const SAMPLE_ENTRIES: readonly WorkoutDataEntry[] = [
  exercise('BARBELL.BENCH.PRESS', 'Barbell Bench Press', [
    toSet({ WEIGHT: [40, 40], REPS: [10, 10], REST: 90 }, { setType: 'warmup', setCompleted: true }),
    toSet({ WEIGHT: [80, 80], REPS: [8, '8-10'], REST: 150 }, { setCompleted: true }),
    toSet({ WEIGHT: [82.5, 80], REPS: '8-10', REST: 150 }),
    toSet({ WEIGHT: 80, REPS: '8-10', REST: 150 }),
    toSet({ WEIGHT: 60, REPS: 12, REST: 150 }, { setType: 'dropset' }),
    toSet({ WEIGHT: 50, REPS: 12, REST: 150 }, { setType: 'dropset' }),
  ]),
  {
    ...exercise('DUMBBELL.ROW', 'One-Arm Dumbbell Row', [
      toSet({ WEIGHT: 32.5, REPS: null, RPE: 8 }),
      toSet({ WEIGHT: 32.5, REPS: null, RPE: 9 }),
      toSet({ WEIGHT: null, REPS: null, RPE: null }),
    ]),
    isWeightPerSide: true,
  },
  exercise('PLANK', 'Plank', [toSet({ HOLD_DURATION: 60 }), toSet({ HOLD_DURATION: [75, 60] })]),
  exercise('BAND.PULL.APART', 'Band Pull-Apart', [toSet({ RESISTANCE_BAND: 3, REPS: 15 })]),
  {
    workoutDataType: 'ExerciseList',
    exerciseCode: '_LIST_1',
    additionalData: {
      exerciseListName: 'One for the arms',
      exerciseListOptions: [{ exerciseCode: 'BARBELL.CURL' }, { exerciseCode: 'DUMBBELL.HAMMER.CURL' }],
    },
  },
  {
    workoutDataType: 'Callout',
    exerciseCode: '_CALLOUT_1',
    exerciseName: 'Breathe',
    exerciseNotes: 'Two minutes **through the nose** before the run.',
  },
  {
    workoutDataType: 'ExerciseVideo',
    exerciseCode: '_VIDEO_1',
    exerciseName: 'Hip opener',
    additionalData: {
      exerciseLink: 'https://videos.example.com/hips',
      caption: 'Follow along for five minutes.',
    },
  },
  { workoutDataType: 'PendingSync', exerciseCode: '_PENDING_1' },
  exercise('RUN', 'Treadmill Run', [toSet({ DISTANCE: 5, DURATION: 1500, HEART_RATE: 150 })]),
];

/** As long as a workout gets, for measuring how fast a key press is drawn. */
export const LONG_ENTRIES: readonly WorkoutDataEntry[] = Array.from({ length: 12 }, (_none, index) =>
  exercise(
    `EXERCISE.${index + 1}`,
    `Exercise ${index + 1}`,
    Array.from({ length: 6 }, () => toSet({ WEIGHT: 60, REPS: 8 })),
  ),
);
