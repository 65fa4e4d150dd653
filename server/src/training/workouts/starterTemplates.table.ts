import type { PlannedExercise } from '../library/plan.ts';

export interface StarterTemplate {
  title: string;
  description: string;
  exercises: readonly PlannedExercise[];
}

/** What a new person finds to begin with. */
export const STARTER_TEMPLATES: readonly StarterTemplate[] = [
  {
    title: 'Full Body',
    description: 'Everything in one session, two or three times a week.',
    exercises: [
      ['BARBELL.SQUAT', 3, '5-8', 150],
      ['BARBELL.BENCH.PRESS', 3, '5-8', 150],
      ['BARBELL.ROW', 3, '8-12', 90],
      ['DUMBBELL.SHOULDER.PRESS', 3, '8-12', 90],
      ['PLANK', 3, '45s', 60],
    ],
  },
  {
    title: 'Push Day',
    description: 'Chest, shoulders and triceps.',
    exercises: [
      ['BARBELL.BENCH.PRESS', 4, '5-8', 150],
      ['INCLINE.DUMBBELL.BENCH.PRESS', 3, '8-12', 90],
      ['DUMBBELL.SHOULDER.PRESS', 3, '8-12', 90],
      ['LATERAL.RAISE', 3, '12-15', 60],
      ['TRICEPS.PUSHDOWN', 3, '12-15', 60],
    ],
  },
  {
    title: 'Pull Day',
    description: 'Back and biceps.',
    exercises: [
      ['PULL-UP', 3, '5-10', 120],
      ['BARBELL.ROW', 4, '5-8', 150],
      ['SEATED.CABLE.ROW', 3, '8-12', 90],
      ['FACE.PULL', 3, '12-15', 60],
      ['DUMBBELL.CURL', 3, '8-12', 90],
    ],
  },
  {
    title: 'Leg Day',
    description: 'From the glutes to the calves.',
    exercises: [
      ['BARBELL.SQUAT', 4, '5-8', 150],
      ['ROMANIAN.DEADLIFT', 3, '8-12', 90],
      ['LEG.PRESS', 3, '8-12', 90],
      ['SEATED.LEG.CURL', 3, '12-15', 60],
      ['STANDING.CALF.RAISE', 4, '12-15', 60],
    ],
  },
  {
    title: 'At Home',
    description: 'No equipment, twenty minutes.',
    exercises: [
      ['PUSH-UP', 3, '8-15', 60],
      ['BODYWEIGHT.SQUAT', 3, '15-20', 60],
      ['GLUTE.BRIDGE', 3, '12-15', 45],
      ['CRUNCH', 3, '12-20', 45],
      ['PLANK', 2, '30s', 45],
    ],
  },
];
