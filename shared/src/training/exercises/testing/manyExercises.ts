import type { Exercise } from '../Exercise.ts';

const EQUIPMENT = [
  'Barbell',
  'Dumbbell',
  'Kettlebell',
  'Cable',
  'Machine',
  'Band',
  'Landmine',
  'Ring',
  'Sandbag',
  'Smith',
];
const MANNERS = [
  'Incline',
  'Decline',
  'Single Leg',
  'Single Arm',
  'Seated',
  'Standing',
  'Close Grip',
  'Wide Grip',
];
const STARTS = ['Paused', 'Tempo', 'Explosive', 'Slow'];
const MOVES = [
  'Bench Press',
  'Romanian Deadlift',
  'Pull-Up',
  'Biceps Curl',
  'Squat',
  'Lunge',
  'Row',
  'Chest Fly',
  'Crunch',
  'Dip',
];

/** As many exercises as a large catalogue has, alike in name as real ones are. */
export const manyExercises: readonly Exercise[] = MOVES.flatMap((move) =>
  EQUIPMENT.flatMap((equipment) =>
    MANNERS.flatMap((manner) =>
      STARTS.map((start) => ({
        exerciseCode: `${start}.${manner}.${equipment}.${move}`,
        exerciseName: `${start} ${manner} ${equipment} ${move}`,
        exerciseTranslations: [{ localeCode: 'en-US', exerciseName: `${manner} ${move} with ${equipment}` }],
      })),
    ),
  ),
).slice(0, 3000);
