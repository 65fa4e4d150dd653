import type { Exercise } from '../exercises/Exercise.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { Workout } from '../workout/Workout.ts';
import type { OptimGoal } from '../progression/goals.ts';
import type { MuscleBucket, MuscleUsageStats } from './muscleBuckets.ts';
import type { WeightInsight } from './weightInsight.ts';

export type OptimExperience = 'beginner' | 'intermediate' | 'advanced';
/** "fresh" takes the parts of the body that have rested longest. */
export type OptimSplit = 'fresh' | 'fullBody' | 'upper' | 'lower' | 'push' | 'pull';

/** The wishes for a generated workout. Codes are in upper case. */
export interface OptimDemoInputs {
  durationMinutes: number;
  goal: OptimGoal;
  experience: OptimExperience;
  split: OptimSplit;
  bodyweightOnly: boolean;
  circuitsEnabled: boolean;
  /** Has no effect when circuits are wanted. */
  supersetsEnabled: boolean;
  warmupSetsEnabled: boolean;
  mobilityWarmupEnabled: boolean;
  mobilityCooldownEnabled: boolean;
  cardioEnabled: boolean;
  /** Loads that the equipment can make. */
  executableLoadsEnabled: boolean;
  executableLoadMeasurementSystem?: MeasurementSystem;
  availableEquipmentCodes: readonly string[];
  /** Of these, what somebody has told: each piece has its exercise, where a good one needs it. */
  equipmentToUse?: readonly string[];
  selectedMuscleBuckets: readonly MuscleBucket[];
  selectedCardioExerciseCodes: readonly string[];
  /** Stand first, in this order. */
  startingExerciseCodes: readonly string[];
  focusExerciseCodes: readonly string[];
  excludedExerciseCodes: readonly string[];
  /** How rested the person says a part of the body is, from 0 to 1. */
  manualRecoveryPercent: Partial<Record<MuscleBucket, number>>;
  /** Another one gives another workout. */
  seed: number;
  /** The instant that the workout is made for: the clock is never asked. */
  generationDateIso: string;
  nonCoreCountOverride: number | null;
  coreCountOverride: number | null;
  /** For each exercise, where the time is short. */
  mostSets?: number;
  automaticStrengthExerciseLimit?: number;
  rpeAwareEffort?: boolean;
  volumeAwareRecoveryEnabled?: boolean;
  supersetStationSharingEnabled?: boolean;
  groupPartnerReorderEnabled?: boolean;
  corePhasePairGroupingEnabled?: boolean;
  inferredAccessoryPairGroupingEnabled?: boolean;
  circuitLoadGuidanceEnabled?: boolean;
  generalAccessoryCircuitGroupingEnabled?: boolean;
  bodyweightCircuitPatternGroupingEnabled?: boolean;
}

/** What is known of the person and of the exercises there are. */
export interface OptimDemoContext {
  exercises: readonly Exercise[];
  completedWorkouts: readonly Workout[];
  muscleUsageStats?: MuscleUsageStats | null;
  bodyWeightKg?: number | null;
  gender?: string | null;
  ageYears?: number | null;
  fitnessGoals?: readonly string[] | null;
  /** Shown with the workout. No exercise is left out because of them. */
  injuries?: readonly string[];
}

/** The order of the phases is that of the session. */
export type OptimPhase = 'mobilityWarmup' | 'strength' | 'core' | 'cardio' | 'mobilityCooldown';

export interface OptimSet {
  setNumber: number;
  setType: 'warmup' | 'normal';
  reps: number | null;
  weightKg: number | null;
  durationSeconds: number | null;
  distanceMeters: number | null;
  /** After the set. */
  restSeconds: number;
  targetRpe: number | null;
  /** As many repetitions as possible. */
  isAmrap: boolean;
}

export interface OptimExercise {
  code: string;
  name: string;
  phase: OptimPhase;
  primaryBucket: MuscleBucket | null;
  sets: OptimSet[];
  groupId: number | null;
  groupType: 'superset' | 'circuit' | null;
  maxEffort: boolean;
  /** The person asked for it by name, so it keeps its place. */
  isPinned: boolean;
  /** The load is added to the body's own. */
  weightedBodyweight: boolean;
  /** Warm-up sets that were taken out again, since there was no time for them. */
  lostWarmups: number;
  /** Why it is as it is. */
  trace: string[];
  weightInsight: WeightInsight | null;
}

export interface OptimRankedCandidate {
  code: string;
  name: string;
  primaryBucket: MuscleBucket | null;
  score: number;
  breakdown: ScoreBreakdown;
  /** Absent for the ordinary pool. */
  pool?: 'strengthFoundation';
  isCore: boolean;
}

/** What a score is made of. */
export interface ScoreBreakdown {
  recovery: number;
  balance: number;
  quality: number;
  familiarity: number;
  preference: number;
  variety: number;
}

export interface OptimRejectedCandidate {
  code: string;
  name: string;
  reasons: string[];
}

export interface OptimCounts {
  requestedNonCore: number;
  requestedCore: number;
  computedNonCore: number;
  computedCore: number;
  generatedStrength: number;
  generatedCore: number;
}

/** In minutes. */
export interface OptimDurationEstimate {
  requestedMinutes: number;
  /** Sets and rests alone. */
  projectedMinutes: number;
  strengthBudgetMinutes: number;
  /** With the time between exercises. */
  sessionProjectedMinutes?: number;
  sessionUtilization?: number;
}

export interface OptimDemoResult {
  exercises: OptimExercise[];
  /** The decisions, as they were taken. */
  events: string[];
  rankedCandidates: OptimRankedCandidate[];
  rejectedCandidates: OptimRejectedCandidate[];
  counts: OptimCounts;
  durationEstimate: OptimDurationEstimate | null;
}
