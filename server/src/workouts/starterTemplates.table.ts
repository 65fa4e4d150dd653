import type { MeasurementCode } from '@corvanta/shared/src/measurements/measurementData.table';

type Plan = Partial<Record<MeasurementCode, number | string | null>>;

export interface StarterTemplate {
  title: string;
  description: string;
  /** Codes and names of the catalogue, how many sets, and what each set is planned with. */
  exercises: readonly [exerciseCode: string, exerciseName: string, sets: number, plan: Plan][];
}

const heavy: Plan = { WEIGHT: null, REPS: '5-8', REST: 150 };
const medium: Plan = { WEIGHT: null, REPS: '8-12', REST: 90 };
const light: Plan = { WEIGHT: null, REPS: '12-15', REST: 60 };

/** What a new person finds to begin with. */
export const STARTER_TEMPLATES: readonly StarterTemplate[] = [
  {
    title: 'Full Body',
    description: 'Everything in one session, two or three times a week.',
    exercises: [
      ['BARBELL.SQUAT', 'Barbell Squat', 3, heavy],
      ['BARBELL.BENCH.PRESS', 'Barbell Bench Press', 3, heavy],
      ['BARBELL.ROW', 'Barbell Row', 3, medium],
      ['DUMBBELL.SHOULDER.PRESS', 'Dumbbell Shoulder Press', 3, medium],
      ['PLANK', 'Plank', 3, { HOLD_DURATION: 45, REST: 60 }],
    ],
  },
  {
    title: 'Push Day',
    description: 'Chest, shoulders and triceps.',
    exercises: [
      ['BARBELL.BENCH.PRESS', 'Barbell Bench Press', 4, heavy],
      ['INCLINE.DUMBBELL.BENCH.PRESS', 'Incline Dumbbell Bench Press', 3, medium],
      ['DUMBBELL.SHOULDER.PRESS', 'Dumbbell Shoulder Press', 3, medium],
      ['LATERAL.RAISE', 'Dumbbell Lateral Raise', 3, light],
      ['TRICEPS.PUSHDOWN', 'Triceps Pushdown', 3, light],
    ],
  },
  {
    title: 'Pull Day',
    description: 'Back and biceps.',
    exercises: [
      ['PULL-UP', 'Pull-Up', 3, { REPS: '5-10', REST: 120 }],
      ['BARBELL.ROW', 'Barbell Row', 4, heavy],
      ['SEATED.CABLE.ROW', 'Seated Cable Row', 3, medium],
      ['FACE.PULL', 'Face Pull', 3, light],
      ['DUMBBELL.CURL', 'Dumbbell Biceps Curl', 3, medium],
    ],
  },
  {
    title: 'Leg Day',
    description: 'From the glutes to the calves.',
    exercises: [
      ['BARBELL.SQUAT', 'Barbell Squat', 4, heavy],
      ['ROMANIAN.DEADLIFT', 'Barbell Romanian Deadlift', 3, medium],
      ['LEG.PRESS', 'Leg Press', 3, medium],
      ['SEATED.LEG.CURL', 'Seated Leg Curl', 3, light],
      ['STANDING.CALF.RAISE', 'Standing Calf Raise', 4, light],
    ],
  },
  {
    title: 'At Home',
    description: 'No equipment, twenty minutes.',
    exercises: [
      ['PUSH-UP', 'Push-Up', 3, { REPS: '8-15', REST: 60 }],
      ['BODYWEIGHT.SQUAT', 'Bodyweight Squat', 3, { REPS: '15-20', REST: 60 }],
      ['GLUTE.BRIDGE', 'Glute Bridge', 3, { REPS: '12-15', REST: 45 }],
      ['CRUNCH', 'Crunch', 3, { REPS: '12-20', REST: 45 }],
      ['PLANK', 'Plank', 2, { HOLD_DURATION: 30, REST: 45 }],
    ],
  },
];
