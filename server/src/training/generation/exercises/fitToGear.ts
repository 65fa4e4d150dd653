import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isOptimHomeEquipmentCode, sameEquipment } from '@corvanta/shared/src/training/optim/homeEquipment';
import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';

const PRESSES = [
  'DUMBBELL.SHOULDER.PRESS',
  'KETTLEBELL.PRESS',
  'RESISTANCE.BAND.SHOULDER.PRESS',
  'PIKE.PUSH-UP',
];
const CURLS = ['DUMBBELL.CURL', 'KETTLEBELL.CURL', 'BAND.CURL', 'LEG.RESISTED.BICEPS.CURL'];

/** "Squats" are done with whatever is there. The first that fits is taken. */
const OTHER_FORMS: Readonly<Record<string, readonly string[]>> = {
  'BARBELL.SQUAT': ['GOBLET.SQUAT', 'BAND.SQUAT', 'BODYWEIGHT.SQUAT'],
  'BARBELL.DEADLIFT': [
    'DUMBBELL.DEADLIFT',
    'KETTLEBELL.DEADLIFT',
    'RESISTANCE.BAND.DEADLIFT',
    'BODYWEIGHT.SINGLE.LEG.DEADLIFT',
  ],
  'ROMANIAN.DEADLIFT': [
    'DUMBBELL.ROMANIAN.DEADLIFT',
    'KETTLEBELL.ROMANIAN.DEADLIFT',
    'RESISTANCE.BAND.DEADLIFT',
  ],
  'BARBELL.BENCH.PRESS': [
    'DUMBBELL.BENCH.PRESS',
    'DUMBBELL.FLOOR.PRESS',
    'KETTLEBELL.FLOOR.PRESS',
    'RESISTANCE.BAND.CHEST.PRESS',
    'PUSH-UP',
  ],
  'BARBELL.OVERHEAD.PRESS': PRESSES,
  'DUMBBELL.SHOULDER.PRESS': PRESSES,
  'BARBELL.ROW': ['DUMBBELL.ROW', 'KETTLEBELL.ROW', 'BAND.ROW', 'TABLE.ROW'],
  'BARBELL.CURL': CURLS,
  'DUMBBELL.CURL': CURLS,
  'BARBELL.HIP.THRUST': ['DUMBBELL.HIP.THRUST', 'DUMBBELL.GLUTE.BRIDGE', 'GLUTE.BRIDGE'],
  'DUMBBELL.LUNGE': ['GOBLET.REVERSE.LUNGE', 'BODYWEIGHT.LUNGE'],
  'DUMBBELL.CALF.RAISE': ['BODYWEIGHT.CALF.RAISE'],
  'CHEST.DIP': ['FLOOR.DIP'],
  'STANDING.CALF.RAISE': ['DUMBBELL.CALF.RAISE', 'BODYWEIGHT.CALF.RAISE'],
  'SEATED.CALF.RAISE': ['SEATED.DUMBBELL.CALF.RAISE', 'BENT.KNEE.CALF.RAISE'],
  'SKULL.CRUSHER': ['DUMBBELL.SKULL.CRUSHER'],
  'HIP.ABDUCTION': ['BANDED.SEATED.ABDUCTION', 'SIDE.LYING.LEG.RAISE'],
  'HIP.ADDUCTION': ['SIDE.LYING.INNER.THIGH.RAISE'],
  'CABLE.GLUTE.KICKBACK': ['MINI.BAND.KICKBACK', 'DONKEY.KICK'],
};
const NAMES_GEAR = /barbell|dumbbell|kettlebell|band|cable|machine|smith|\b[dkb]b\b/i;

/** The form of an exercise that somebody's equipment allows. */
export function fitToGear(
  exercise: Exercise,
  words: string,
  { gymChoice = 'gym', customEquipment = [] }: Partial<WorkoutWishes>,
  exercises: readonly Exercise[],
): Exercise {
  const isThere = (code: string) =>
    gymChoice === 'gym' ||
    (gymChoice === 'home'
      ? isOptimHomeEquipmentCode(code)
      : sameEquipment(code).some((one) => customEquipment.includes(one)));
  const fits = ({ exerciseEquipment }: Exercise) =>
    (exerciseEquipment?.required ?? []).every((forms) => forms.some(isThere));
  const [piece] = exercise.exerciseEquipment?.required ?? [];
  // Whoever owns one bought it for this.
  if (exercise.exerciseCode === 'BARBELL.DEADLIFT' && customEquipment.includes('TRAP_BAR'))
    return exercises.find(({ exerciseCode }) => exerciseCode === 'TRAP.BAR.DEADLIFT') ?? exercise;
  if (NAMES_GEAR.test(words) || !piece || piece.some(isThere)) return exercise;
  const forms = OTHER_FORMS[exercise.exerciseCode] ?? [];
  return (
    forms.flatMap((code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? []).find(fits) ??
    exercise
  );
}
