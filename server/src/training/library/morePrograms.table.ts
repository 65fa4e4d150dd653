import type { ExercisePrescription } from '@corvanta/shared/src/training/progression/progressionEntry';
import type { ProgramPlan } from './programs.table.ts';

const upTo = (minReps: number, maxReps: number): { prescription: ExercisePrescription } => ({
  prescription: { rule: 'double', minReps, maxReps },
});

/** For people who train at home, outdoors or between two appointments, and for those who want one thing above all. */
export const MORE_PROGRAMS: readonly ProgramPlan[] = [
  {
    slug: 'two-dumbbells',
    title: 'Two Dumbbells',
    description: 'Three days a week in your living room. Two dumbbells and a chair are all it takes.',
    level: 'Beginner',
    author: 'maya',
    views: 17_250,
    rating: 4.8,
    weeks: 8,
    pattern: 'A-B-C--',
    days: {
      A: () => ({
        title: 'Push & Squat',
        plan: [
          ['GOBLET.SQUAT', 3, '8-12', 75, upTo(8, 12)],
          ['DUMBBELL.FLOOR.PRESS', 3, '8-12', 75, upTo(8, 12)],
          ['DUMBBELL.SHOULDER.PRESS', 3, '8-12', 75],
          ['DEAD.BUG', 2, 10, 30],
        ],
      }),
      B: () => ({
        title: 'Pull & Hinge',
        plan: [
          ['DUMBBELL.ROMANIAN.DEADLIFT', 3, '8-12', 75, upTo(8, 12)],
          ['DUMBBELL.ROW', 3, '8-12', 75, upTo(8, 12)],
          ['DUMBBELL.CURL', 3, '10-15', 45],
          ['GLUTE.BRIDGE', 2, 15, 30],
        ],
      }),
      C: () => ({
        title: 'All of It',
        plan: [
          ['SPLIT.SQUAT', 3, '8-10', 75],
          ['PUSH-UP', 3, '8-15', 60],
          ['REVERSE.FLY', 3, '12-15', 45],
          ['PLANK', 2, '40s', 30],
        ],
      }),
    },
    about: `# Which dumbbells
A pair that you can press ten times. When that gets easy, slow down before you buy heavier ones.`,
  },
  {
    slug: 'glutes-first',
    title: 'Glutes First',
    description: 'The hip thrust opens every session, while you are fresh. The rest of the legs comes along.',
    level: 'Intermediate',
    author: 'ines',
    views: 29_480,
    rating: 4.8,
    weeks: 6,
    pattern: 'H-U-S--',
    days: {
      H: (week) => ({
        title: 'Heavy Hips',
        plan: [
          ['BARBELL.HIP.THRUST', 3 + (week > 3 ? 1 : 0), '6-10', 120, upTo(6, 10)],
          ['BULGARIAN.SPLIT.SQUAT', 3, '8-10', 90],
          ['HIP.ABDUCTION', 3, '15-20', 45],
        ],
      }),
      U: () => ({
        title: 'Upper Body in Between',
        plan: [
          ['LAT.PULLDOWN', 3, '8-12', 75],
          ['DUMBBELL.BENCH.PRESS', 3, '8-12', 75],
          ['LATERAL.RAISE', 3, '12-15', 45],
        ],
      }),
      S: () => ({
        title: 'Stretch & Squeeze',
        plan: [
          ['ROMANIAN.DEADLIFT', 3, '8-10', 120, upTo(8, 10)],
          ['STEP.UP', 3, '10-12', 75],
          ['CABLE.GLUTE.KICKBACK', 3, '12-15', 45],
          ['GLUTE.BRIDGE', 2, 20, 30],
        ],
      }),
    },
    about: `# Why three days
The glutes are large and recover fast. Two days are for them, and the third keeps the rest of you from being jealous.`,
  },
  {
    slug: 'undo-the-chair',
    title: 'Undo the Chair',
    description:
      'Fifteen minutes a day for backs, hips and necks that sit. No equipment, no change of clothes.',
    level: 'Universal',
    author: 'ines',
    views: 22_610,
    rating: 4.7,
    weeks: 4,
    pattern: 'BHBHB--',
    days: {
      B: (week) => ({
        title: 'Back & Neck',
        plan: [
          ['CAT.COW', 2, 8],
          ['BIRD.DOG', 2 + (week > 2 ? 1 : 0), 8, 20],
          ['THORACIC.ROTATION', 2, 8],
          ['NECK.STRETCH', 2, '30s'],
          ['DOORWAY.CHEST.STRETCH', 2, '30s'],
        ],
      }),
      H: (week) => ({
        title: 'Hips',
        plan: [
          ['HIP.FLEXOR.STRETCH', 2, '40s'],
          ['GLUTE.BRIDGE', 2 + (week > 2 ? 1 : 0), 12, 20],
          ['WORLDS.GREATEST.STRETCH', 2, 5],
          ['FIGURE.FOUR.STRETCH', 2, '40s'],
        ],
      }),
    },
    about: `# When
Right after lunch, or while the kettle boils. The best time is the one that comes every day.`,
  },
  {
    slug: 'bars-in-the-park',
    title: 'Bars in the Park',
    description: 'Pull, push, jump: six weeks outdoors with a bar and some grass, from the first pull-up on.',
    level: 'Intermediate',
    author: 'theo',
    views: 13_890,
    rating: 4.6,
    weeks: 6,
    pattern: 'P-J-P--',
    days: {
      P: (week) => ({
        title: 'On the Bar',
        plan: [
          ['PULL-UP', 3 + Math.floor(week / 3), '3-8', 120],
          ['CHEST.DIP', 3, '5-10', 90],
          ['INVERTED.ROW', 3, '8-12', 75],
          ['HANGING.KNEE.RAISE', 3, '8-12', 60],
        ],
      }),
      J: (week) => ({
        title: 'On the Grass',
        plan: [
          ['BROAD.JUMP', 4, 5, 60],
          ['WALKING', 1, '5min'],
          {
            group: 'CIRCUIT',
            name: 'Rounds',
            of: [
              ['BODYWEIGHT.LUNGE', 2 + Math.ceil(week / 2), 12],
              ['PUSH-UP', 2 + Math.ceil(week / 2), 10],
              ['MOUNTAIN.CLIMBER', 2 + Math.ceil(week / 2), '30s', 60],
            ],
          },
        ],
      }),
    },
    about: `# No pull-up yet?
Jump up, and take five seconds to come down. That counts.`,
  },
];
