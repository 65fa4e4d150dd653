import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { getMuscleBucket, type MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { UNSUPPORTED } from '@corvanta/shared/src/optim/strains.table';
import { isAtMachines } from './exercises/isAtMachines.ts';
import { isSeated } from './exercises/isSeated.ts';
import { bucketOf, groupOf, mainBucketOf, mainMuscle } from './exercises/mainMuscle.ts';
import type { RequestWords } from './words/readRequestWords.ts';
import { isUnwantedName } from './words/refusals.ts';
import { isStraining } from './words/readSore.ts';

export type PreferenceWords = Pick<
  RequestWords,
  'wanted' | 'unwanted' | 'unwantedNames' | 'buckets' | 'muscleGroups'
>;

export const codesOf = (exercises: readonly Exercise[]) => exercises.map(({ exerciseCode }) => exerciseCode);

/** What is for other muscles before all, and no day for these goes without. */
const ALSO_FOR: Readonly<Record<string, RegExp>> = {
  GLUTES_AND_HIPS:
    /HIP\.ABDUCTION$|^(?:SUMO\.SQUAT|(?:DUMBBELL\.)?ROMANIAN\.DEADLIFT|BULGARIAN\.SPLIT\.SQUAT|STEP\.UP)$/,
  HAMSTRINGS: /^SINGLE\.LEG\.(?:GLUTE\.BRIDGE|HIP\.THRUST)$/,
  TRAPEZIUS: /^(?:SEATED\.CABLE|CHEST\.SUPPORTED|DUMBBELL)\.ROW$|^(?:INCLINE|PRONE)\.Y\.RAISE$/,
};

/** What somebody's words want and refuse, as the generator takes it. */
export const toPreferences = (
  exercises: readonly Exercise[],
  { wanted, unwanted, unwantedNames, buckets, muscleGroups }: PreferenceWords,
  alsoBuckets: readonly MuscleBucket[] = [],
) => ({
  startingExerciseCodes: codesOf(wanted),
  excludedExerciseCodes: codesOf([
    ...unwanted,
    ...besideMuscleGroups(exercises, muscleGroups, buckets.includes('core')).filter(
      (one) =>
        !wanted.includes(one) && !muscleGroups.some((group) => ALSO_FOR[group]?.test(one.exerciseCode)),
    ),
    ...exercises.filter(({ exerciseName }) => isUnwantedName(exerciseName, unwantedNames)),
  ]),
  selectedCardioExerciseCodes: [],
  selectedMuscleBuckets: [...new Set([...buckets, ...alsoBuckets])],
});

/** What strains a sore part. An exercise that is asked for by name stays. */
export function findStrained(
  exercises: readonly Exercise[],
  injuries: readonly string[],
  wanted: readonly Exercise[],
  place: Partial<WorkoutWishes> | null = null,
  /** Whether a sore part bears what its name speaks against. */
  bears: (injury: string, exercise: Exercise) => boolean = () => false,
) {
  const hasMachines = place !== null && isAtMachines(place);
  const [isHandSore, isWristSore] = [injuries.includes('Hand pain'), injuries.includes('Wrist pain')];
  const isFootSore = injuries.includes('Ankle pain') || injuries.includes('Foot pain');
  const isHandLost = isOneArmed(injuries);
  const isGripSore =
    isHandSore || (hasMachines && injuries.some((one) => /^(?:Neck|Shoulder|Elbow|Wrist)/.test(one)));
  const isHeldBySore = (one: Exercise) =>
    (isWristSore && ON_WRISTS.test(one.exerciseCode)) ||
    (isHandLost
      ? (needs(one, HELD) || ROWS.test(one.exerciseCode)) &&
        !ONE_ARM.test(one.exerciseCode) &&
        !ON_HIPS.test(one.exerciseCode)
      : isGripSore && isForLegs(one) && needs(one, HANGING) && !ON_BODY.test(one.exerciseCode));
  // Nobody stands on a sprained ankle where there is a seat.
  const isOffFeet = injuries.includes('Ankle pain') && (hasMachines || hasBench(place));
  const isUnsupported = ({ exerciseName }: Exercise) =>
    hasMachines && injuries.some((injury) => UNSUPPORTED[injury]?.test(exerciseName));
  return exercises.filter(
    (one) =>
      (isStraining(
        isHandLost ? injuries : injuries.filter((injury) => !bears(injury, one)),
        one.exerciseName,
      ) ||
        isHeldBySore(one) ||
        isUnsupported(one) ||
        (isOffFeet && !isForLegs(one) && !isSeated(one)) ||
        isOnSoreKnee(one, injuries) ||
        (isFootSore && ON_ONE_FOOT.test(one.exerciseCode))) &&
      !wanted.includes(one),
  );
}

const hasBench = (place: Partial<WorkoutWishes> | null) =>
  place?.customEquipment?.some((code) => code.endsWith('_BENCH')) ?? false;

/** Whether one arm holds nothing, so that the other trains alone. */
export const isOneArmed = (injuries: readonly string[]) => injuries.includes('Operated arm');

/** By what they tell to do: nothing in "Dumbbell Row" says that a knee rests on the bench. */
export const isOnSoreKnee = ({ exerciseInstructions }: Exercise, injuries: readonly string[]) =>
  injuries.includes('Knee pain') && KNEELS.test(exerciseInstructions?.[0]?.steps?.join(' ') ?? '');
const KNEELS =
  /\bkneel|\bhands? and knees?\b|\bon your knees\b|\bforearms and knees\b|\bone knee on the floor\b/i;

const HELD =
  /^(?:DUMBBELLS|KETTLEBELLS|BARBELL|WEIGHT_PLATES|MEDICINE_BALL|SUSPENSION_TRAINER|GYMNASTIC_RINGS|TOWEL|AB_ROLLER|BATTLE_ROPES|RESISTANCE_BANDS|.*_BARS?|(?:SMITH|CHEST_PRESS|SHOULDER_PRESS|LAT_PULLDOWN|SEATED_ROW|ROWING|ASSISTED_PULL_UP|.*_CABLE)_MACHINE)$/;
/** They need nothing to hold but a door, a table or a rack. */
const ROWS = /(?:DOORWAY|TABLE|INVERTED)\.ROW$/;
/** A knee rests on the bench, and the other foot holds all the rest. */
const ON_ONE_FOOT = /^DUMBBELL\.ROW$/;
const ON_WRISTS = /^BODYWEIGHT\.TRICEPS/;
/** What legs lift with these hangs on the fingers. */
const HANGING = /^(?:DUMBBELLS|KETTLEBELLS|TRAP_BAR|WEIGHT_PLATES)$/;
/** Unless the body holds most of it. */
const ON_BODY = /GOBLET|THRUST$|BRIDGE$/;
const ON_HIPS = /^BARBELL\.(?:HIP\.THRUST|GLUTE\.BRIDGE)$/;
/** Or none: some cables hang on the ankle. */
export const ONE_ARM = /^SINGLE\.ARM|^CABLE\.(?:LATERAL|EXTERNAL|GLUTE|HIP)/;

const needs = ({ exerciseEquipment }: Exercise, equipment: RegExp) =>
  (exerciseEquipment?.required ?? []).some(([usual = '']) => equipment.test(usual));
const isForLegs = (exercise: Exercise) => mainBucketOf(exercise) === 'legs';

/** The exercises for other muscles of the same part of the body: with "triceps", those for the biceps. */
function besideMuscleGroups(
  exercises: readonly Exercise[],
  muscleGroups: readonly string[],
  hasCore: boolean,
) {
  const buckets = new Set(muscleGroups.map(bucketOf));
  // A rack pull is for the back of the core before it is for the legs.
  if (muscleGroups.length > 0 && !hasCore) buckets.add('core');
  return exercises.filter((exercise) => {
    const muscle = mainMuscle(exercise);
    return muscle && buckets.has(getMuscleBucket(muscle)) && !muscleGroups.includes(groupOf(muscle) ?? '');
  });
}
