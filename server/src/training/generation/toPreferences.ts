import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { getMuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { isStraining } from './exercises/bears.ts';
import { bucketOf, groupOf, mainMuscle } from './exercises/mainMuscle.ts';
import { findDoubtful } from './sessions/findDoubtful.ts';
import type { RequestWords } from './words/readRequestWords.ts';
import { isUnwantedName } from './words/refusals.ts';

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
  selectedMuscleBuckets: [...new Set(buckets)],
});

/** What strains a sore part. An exercise that is asked for by name stays. */
export function findStrained(
  exercises: readonly Exercise[],
  injuries: readonly string[],
  { wanted, wishes }: Pick<RequestWords, 'wanted' | 'wishes'>,
): Exercise[] {
  const doubtful = findDoubtful(exercises, injuries, wishes);
  return exercises.filter(
    (one) => (isStraining(injuries, one.exerciseName) || doubtful.has(one)) && !wanted.includes(one),
  );
}

/** Whether one arm holds nothing, so that the other trains alone. */
export const isOneArmed = (injuries: readonly string[]) => injuries.includes('Operated arm');

/** Or none: some cables hang on the ankle. */
export const ONE_ARM = /^SINGLE\.ARM|^CABLE\.(?:LATERAL|EXTERNAL|GLUTE|HIP)/;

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
