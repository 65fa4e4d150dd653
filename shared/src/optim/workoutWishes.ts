import type { UserPrivateMeta } from '../account/UserInfo.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { normalizeCode } from '../utils/normalizeCode.ts';
import { toRecord } from '../utils/toRecord.ts';
import type { Workout } from '../workout/Workout.ts';
import { defaultOptimDemoInputs } from './defaultInputs.ts';
import {
  generateOptimUserWorkout,
  type OptimGrouping,
  type OptimWorkoutNotice,
} from './generateOptimUserWorkout.ts';
import { type OptimGoal, optimGoalFromFitnessGoals } from './goals.ts';
import { isOptimHomeEquipmentCode } from './homeEquipment.ts';
import { getInjuryTrackingOptions, getUserInjuryTracking, isInjuryEnabled } from './injuryTracking.ts';
import type { OptimDemoInputs, OptimDemoResult, OptimSplit } from './types.ts';

/** Where the person trains: it decides which equipment there is. */
export type GymChoice = 'gym' | 'home' | 'dumbbells' | 'none';

/** What a person settles about the workouts that are made for them. */
export interface WorkoutWishes {
  durationMinutes: number;
  /** Unset until they choose; their fitness goals decide meanwhile. */
  goal?: OptimGoal;
  gymChoice: GymChoice;
  warmup: boolean;
  cooldown: boolean;
  cardio: boolean;
  grouping: OptimGrouping;
}

export const USUAL_WISHES: WorkoutWishes = {
  durationMinutes: 45,
  gymChoice: 'gym',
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
const GYMS: readonly unknown[] = ['gym', 'home', 'dumbbells', 'none'] satisfies GymChoice[];
const GROUPINGS: readonly unknown[] = ['straight', 'supersets', 'circuits'] satisfies OptimGrouping[];

/** Stored wishes, field by field. */
export function readWishes(stored: unknown): WorkoutWishes {
  const { durationMinutes, goal, gymChoice, warmup, cooldown, cardio, grouping } = toRecord(stored);
  const isTime = typeof durationMinutes === 'number' && durationMinutes >= 10 && durationMinutes <= 180;
  const isOn = (value: unknown, usual: boolean) => (typeof value === 'boolean' ? value : usual);
  return {
    durationMinutes: isTime ? durationMinutes : USUAL_WISHES.durationMinutes,
    ...(GOALS.includes(goal) && { goal: goal as OptimGoal }),
    gymChoice: GYMS.includes(gymChoice) ? (gymChoice as GymChoice) : USUAL_WISHES.gymChoice,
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

/** Exercises that the workout should have, and those that it must not. */
export type ExercisePreferences = Pick<
  OptimDemoInputs,
  'excludedExerciseCodes' | 'selectedCardioExerciseCodes' | 'startingExerciseCodes'
>;

export interface MakeOptions {
  split: OptimSplit;
  /** Another one gives another workout. */
  seed: number;
  now: Date;
  preferences?: ExercisePreferences;
}

/** A workout after these wishes, and what it owes to them. */
export function makeWorkout(
  wishes: WorkoutWishes,
  sources: WorkoutSources,
  { privateMeta, measurementSystem }: Person,
  { split, seed, now, preferences }: MakeOptions,
): { result: OptimDemoResult; notices: OptimWorkoutNotice[] } {
  const { fitnessGoals, experienceLevel, weightKg, gender, age } = privateMeta ?? {};
  const injuries = getUserInjuryTracking(privateMeta);
  const usual = defaultOptimDemoInputs({
    experience: experienceLevel ?? null,
    fitnessGoals: fitnessGoals ?? null,
    equipmentCodes: equipmentFor(wishes.gymChoice, sources.exercises),
    executableLoads: true,
    generationDate: now,
  });
  return generateOptimUserWorkout(
    {
      ...usual,
      ...preferences,
      durationMinutes: wishes.durationMinutes,
      goal: wishes.goal ?? optimGoalFromFitnessGoals(fitnessGoals),
      split,
      seed,
      bodyweightOnly: wishes.gymChoice === 'none',
      warmupSetsEnabled: wishes.warmup,
      mobilityCooldownEnabled: wishes.cooldown,
      cardioEnabled: wishes.cardio,
      circuitsEnabled: wishes.grouping === 'circuits',
      supersetsEnabled: wishes.grouping === 'supersets',
      executableLoadMeasurementSystem: measurementSystem,
    },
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
}

const equipmentOfCatalogue = new WeakMap<readonly Exercise[], string[]>();

function equipmentFor(gymChoice: GymChoice, exercises: readonly Exercise[]): string[] {
  let all = equipmentOfCatalogue.get(exercises);
  if (!all) {
    const codes = exercises.flatMap(({ exerciseEquipment }) => (exerciseEquipment?.required ?? []).flat());
    all = [...new Set(codes.map(normalizeCode))].sort();
    equipmentOfCatalogue.set(exercises, all);
  }
  switch (gymChoice) {
    case 'gym':
      return all;
    case 'home':
      return all.filter(isOptimHomeEquipmentCode);
    case 'dumbbells':
      return ['DUMBBELLS', 'EXERCISE_MAT'];
    case 'none':
      return [];
  }
}

/** Changes at midnight, so that a day keeps its workout. */
export const getViradDaySeed = (now: Date) =>
  now.getFullYear() * 10_000 + (now.getMonth() + 1) * 100 + now.getDate();
