/*
 * Makes workouts from a person's wishes, logs and profile. Both entry points first turn the wishes
 * into generator inputs with toInputs and the person and logs into a context with toOptimContext.
 * makeWorkout then lets the generator choose the exercises, while makeListedWorkout prescribes for
 * a list that is given. Nothing is stored here, and the time is handed in.
 */
import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';
import { defaultOptimDemoInputs } from './defaultInputs.ts';
import { type ListedExercise, prescribeListed } from './generateOptimDemo.ts';
import { collectEquipmentCodes, resolveViradEquipmentCodes } from './equipmentChoice.ts';
import { generateOptimUserWorkout, type OptimWorkoutNotice } from './generateOptimUserWorkout.ts';
import { optimGoalFromFitnessGoals } from '../progression/goals.ts';
import { getUserInjuryTracking } from './injuryTracking.ts';
import { computeMuscleUsage, getExerciseBuckets } from './muscleBuckets.ts';
import type {
  OptimDemoContext,
  OptimDemoInputs,
  OptimDemoResult,
  OptimExercise,
  OptimSplit,
} from './types.ts';
import type { WorkoutWishes } from './workoutWishes.ts';

export interface Person {
  /**
   * May be missing: the context then holds null for what is unknown, and the inputs fall back on
   * the defaults.
   */
  privateMeta: UserPrivateMeta | null | undefined;
  measurementSystem: MeasurementSystem;
}

/** What workouts are made from. The same object must be handed over again while it holds: much is kept with it. */
export interface WorkoutSources {
  exercises: readonly Exercise[];
  completedWorkouts: readonly Workout[];
}

/** Exercises that the workout should have, those that it must not, and the parts of the body that it is for. */
export type ExercisePreferences = Pick<
  OptimDemoInputs,
  'excludedExerciseCodes' | 'selectedCardioExerciseCodes' | 'startingExerciseCodes'
> &
  Partial<
    Pick<
      OptimDemoInputs,
      | 'selectedMuscleBuckets'
      | 'nonCoreCountOverride'
      | 'coreCountOverride'
      | 'focusExerciseCodes'
      | 'equipmentToUse'
    >
  >;

export interface MakeOptions {
  split: OptimSplit;
  /** Another one gives another workout. */
  seed: number;
  /**
   * Becomes the generation date, and the muscle usage of the logs is reckoned from it.
   */
  now: Date;
  preferences?: ExercisePreferences;
}

export interface MadeOptimWorkout {
  /** What the wishes came to. */
  inputs: OptimDemoInputs;
  result: OptimDemoResult;
  notices: OptimWorkoutNotice[];
}

/** A workout after these wishes, and where it could not follow them. */
export function makeWorkout(
  wishes: WorkoutWishes,
  sources: WorkoutSources,
  person: Person,
  options: MakeOptions,
): MadeOptimWorkout {
  // Handed back with the result, so that a caller can see which defaults and preferences were
  // used.
  const inputs = toInputs(wishes, sources, person, options);
  const made = generateOptimUserWorkout(
    inputs,
    toOptimContext(sources, person, options.now),
    wishes.grouping,
  );
  return { inputs, ...made };
}

/** With the loads that the person lifts. */
export function makeListedWorkout(
  listed: readonly ListedExercise[],
  wishes: WorkoutWishes,
  sources: WorkoutSources,
  person: Person,
  now: Date,
): OptimExercise[] {
  // The exercises are already given, so the split and the seed are fixed values and there are no
  // preferences.
  const inputs = toInputs(wishes, sources, person, { split: 'fullBody', seed: 0, now });
  return prescribeListed(listed, inputs, toOptimContext(sources, person, now));
}

function toInputs(
  wishes: WorkoutWishes,
  sources: WorkoutSources,
  { privateMeta, measurementSystem }: Person,
  { split, seed, now, preferences }: MakeOptions,
): OptimDemoInputs {
  const { fitnessGoals, experienceLevel } = privateMeta ?? {};
  const usual = defaultOptimDemoInputs({
    experience: experienceLevel ?? null,
    fitnessGoals: fitnessGoals ?? null,
    equipmentCodes: equipmentFor(wishes, sources.exercises),
    executableLoads: true,
    generationDate: now,
  });
  // The order matters: preferences replace the defaults, and what follows from the wishes replaces
  // both. A goal in the wishes goes before those in the profile.
  return {
    ...usual,
    ...preferences,
    durationMinutes: wishes.durationMinutes,
    goal: wishes.goal ?? optimGoalFromFitnessGoals(fitnessGoals),
    split,
    seed,
    bodyweightOnly: wishes.gymChoice === 'bodyweight',
    warmupSetsEnabled: wishes.warmup,
    mobilityCooldownEnabled: wishes.cooldown,
    cardioEnabled: wishes.cardio,
    circuitsEnabled: wishes.grouping === 'circuits',
    supersetsEnabled: wishes.grouping === 'supersets',
    executableLoadMeasurementSystem: measurementSystem,
  };
}

/** What the generator knows of the person. */
export function toOptimContext(
  sources: WorkoutSources,
  { privateMeta }: Person,
  now: Date,
): OptimDemoContext {
  const { fitnessGoals, weightKg, gender, age } = privateMeta ?? {};
  // The codes found in the logs. The buckets below are worked out for these alone, which spares
  // the rest of a large catalogue.
  const done = new Set(
    sources.completedWorkouts.flatMap(({ workoutData = [] }) => workoutData.map(exerciseCodeOf)),
  );
  const buckets = new Map(
    sources.exercises.flatMap((exercise) => {
      // The catalogue's code is normalised before it is looked up among the logged ones; an
      // exercise under another form would be missed, and its sets would have no buckets.
      const code = normalizeCode(exercise.exerciseCode);
      return done.has(code) ? [[code, getExerciseBuckets(exercise)] as const] : [];
    }),
  );
  // A new object on each call, but the arrays of exercises and logs in it are the very ones from
  // sources.
  return {
    ...sources,
    muscleUsageStats: computeMuscleUsage(sources.completedWorkouts, buckets, now.getTime()),
    bodyWeightKg: weightKg ?? null,
    gender: gender ?? null,
    ageYears: age ?? null,
    fitnessGoals: fitnessGoals ?? null,
    injuries: getUserInjuryTracking(privateMeta).enabledItems,
  };
}

/**
 * What a circuit in a gym is cut down to: things that can be kept at one place.
 */
const CIRCUIT_EQUIPMENT = ['DUMBBELLS', 'EXERCISE_MAT'];

function equipmentFor(
  { gymChoice, customEquipment, gymEquipment, grouping }: WorkoutWishes,
  exercises: readonly Exercise[],
) {
  // What the chosen place offers, drawn from the equipment that the catalogue knows; a gym without
  // a list of its own counts as an empty one.
  const there = resolveViradEquipmentCodes({
    gymChoice,
    allEquipment: collectEquipmentCodes(exercises),
    customEquipmentCodes: customEquipment,
    gymEquipmentCodes: gymEquipment ?? [],
  });
  // Who goes round a gym finds the next machine taken.
  const isRound = grouping === 'circuits' && gymChoice !== 'custom' && there.includes('DUMBBELLS');
  // Barbell, dumbbells and mat shrink to dumbbells and mat. A custom choice is left whole, and so
  // is a place without dumbbells, where the cut would leave a mat at most.
  return isRound ? there.filter((code) => CIRCUIT_EQUIPMENT.includes(code)) : there;
}
