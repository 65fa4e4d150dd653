import type { UserPrivateMeta } from '../account/UserInfo.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { toRecord } from '../utils/toRecord.ts';
import type { Workout } from '../workout/Workout.ts';
import { defaultOptimDemoInputs } from './defaultInputs.ts';
import { collectEquipmentCodes, resolveViradEquipmentCodes } from './equipmentChoice.ts';
import {
  generateOptimUserWorkout,
  type OptimGrouping,
  type OptimWorkoutNotice,
} from './generateOptimUserWorkout.ts';
import { type OptimGoal, optimGoalFromFitnessGoals } from './goals.ts';
import { getInjuryTrackingOptions, getUserInjuryTracking, isInjuryEnabled } from './injuryTracking.ts';
import type { OptimDemoInputs, OptimDemoResult, OptimSplit } from './types.ts';

/** Where the person trains: it decides which equipment there is. */
export type GymChoice = 'gym' | 'home' | 'dumbbells' | 'bodyweight' | 'custom';

/** What a person settles about the workouts that are made for them. */
export interface WorkoutWishes {
  durationMinutes: number;
  /** Unset until they choose; their fitness goals decide meanwhile. */
  goal?: OptimGoal;
  gymChoice: GymChoice;
  /** For the choice "custom": each piece that there is. */
  customEquipment: readonly string[];
  warmup: boolean;
  cooldown: boolean;
  cardio: boolean;
  grouping: OptimGrouping;
}

export const USUAL_WISHES: WorkoutWishes = {
  durationMinutes: 45,
  gymChoice: 'gym',
  customEquipment: [],
  warmup: true,
  cooldown: false,
  cardio: false,
  grouping: 'straight',
};

const GOALS: readonly unknown[] = [
  'strength',
  'bodybuilding',
  'general',
  'muscleTone',
  'powerlifting',
  'olympic',
] satisfies OptimGoal[];
const GYMS: readonly unknown[] = ['gym', 'home', 'dumbbells', 'bodyweight', 'custom'] satisfies GymChoice[];
const GROUPINGS: readonly unknown[] = ['straight', 'supersets', 'circuits'] satisfies OptimGrouping[];

/** Stored wishes, field by field. */
export function readWishes(stored: unknown): WorkoutWishes {
  const { durationMinutes, goal, gymChoice, customEquipment, warmup, cooldown, cardio, grouping } =
    toRecord(stored);
  const isTime = typeof durationMinutes === 'number' && durationMinutes >= 10 && durationMinutes <= 180;
  const isOn = (value: unknown, usual: boolean) => (typeof value === 'boolean' ? value : usual);
  return {
    durationMinutes: isTime ? durationMinutes : USUAL_WISHES.durationMinutes,
    ...(GOALS.includes(goal) && { goal: goal as OptimGoal }),
    gymChoice: GYMS.includes(gymChoice) ? (gymChoice as GymChoice) : USUAL_WISHES.gymChoice,
    customEquipment: Array.isArray(customEquipment)
      ? customEquipment.filter((code) => typeof code === 'string')
      : USUAL_WISHES.customEquipment,
    warmup: isOn(warmup, USUAL_WISHES.warmup),
    cooldown: isOn(cooldown, USUAL_WISHES.cooldown),
    cardio: isOn(cardio, USUAL_WISHES.cardio),
    grouping: GROUPINGS.includes(grouping) ? (grouping as OptimGrouping) : USUAL_WISHES.grouping,
  };
}

export interface Person {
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
  Partial<Pick<OptimDemoInputs, 'selectedMuscleBuckets'>>;

export interface MakeOptions {
  split: OptimSplit;
  /** Another one gives another workout. */
  seed: number;
  now: Date;
  preferences?: ExercisePreferences;
}

export interface MadeOptimWorkout {
  /** What the wishes came to. */
  inputs: OptimDemoInputs;
  result: OptimDemoResult;
  notices: OptimWorkoutNotice[];
}

/** A workout after these wishes, and what it owes to them. */
export function makeWorkout(
  wishes: WorkoutWishes,
  sources: WorkoutSources,
  { privateMeta, measurementSystem }: Person,
  { split, seed, now, preferences }: MakeOptions,
): MadeOptimWorkout {
  const { fitnessGoals, experienceLevel, weightKg, gender, age } = privateMeta ?? {};
  const injuries = getUserInjuryTracking(privateMeta);
  const usual = defaultOptimDemoInputs({
    experience: experienceLevel ?? null,
    fitnessGoals: fitnessGoals ?? null,
    equipmentCodes: equipmentFor(wishes, sources.exercises),
    executableLoads: true,
    generationDate: now,
  });
  const inputs: OptimDemoInputs = {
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
  const made = generateOptimUserWorkout(
    inputs,
    {
      ...sources,
      bodyWeightKg: weightKg ?? null,
      gender: gender ?? null,
      ageYears: age ?? null,
      fitnessGoals: fitnessGoals ?? null,
      injuries: getInjuryTrackingOptions(injuries).filter((label) => isInjuryEnabled(injuries, label)),
    },
    wishes.grouping,
  );
  return { inputs, ...made };
}

const equipmentOfCatalogue = new WeakMap<readonly Exercise[], string[]>();

function equipmentFor({ gymChoice, customEquipment }: WorkoutWishes, exercises: readonly Exercise[]) {
  const allEquipment = equipmentOfCatalogue.get(exercises) ?? collectEquipmentCodes(exercises);
  equipmentOfCatalogue.set(exercises, allEquipment);
  return resolveViradEquipmentCodes({
    gymChoice,
    allEquipment,
    customEquipmentCodes: customEquipment,
    gymEquipmentCodes: [],
  });
}

/** Changes at midnight, so that a day keeps its workout. */
export const getViradDaySeed = (now: Date) =>
  now.getFullYear() * 10_000 + (now.getMonth() + 1) * 100 + now.getDate();

const NOON = 12;

/**
 * The time by which it is told what has rested: noon, or the end of a later workout. By the clock, the morning's workout
 * would be another one than the evening's.
 */
export function getPlanMoment(completedWorkouts: readonly Workout[], now: Date): Date {
  const noon = new Date(now.getFullYear(), now.getMonth(), now.getDate(), NOON).getTime();
  const ends = completedWorkouts.map(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? ''));
  return new Date(Math.max(noon, ...ends.filter((end) => end <= now.getTime())));
}
