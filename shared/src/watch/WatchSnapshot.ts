import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import type { MeasurementValue, SetType } from '../training/measurements/WorkoutDataEntry.ts';

/** All that the watch shows. Each new one takes the place of the last. */
export interface WatchSnapshot {
  contractVersion: number;
  /** Epoch milliseconds. */
  sentAtMs: number;
  /** The language of its texts. */
  language: string;
  measurementSystem: MeasurementSystem;
  workout: WatchWorkoutState | null;
  /** What can be started, the likeliest first. */
  routines: WatchRoutine[];
  water: WatchWater | null;
  /** Today's goals that can be logged by hand. */
  goals: WatchGoal[];
  voice: { status: string; caption?: string | undefined; lastAction?: string | undefined } | null;
  foodVoiceLogs: WatchFoodNote[];
  workspaces: { key: string; label: string; accent: string }[];
}

export interface WatchWorkoutState {
  workoutLogId: string;
  title: string;
  status: 'inProgress' | 'paused' | 'completed';
  isAutoPaused: boolean;
  /** The seconds before the timer last began to run. */
  elapsedBaseSeconds: number;
  timerStartedAtMs: number | null;
  isRunning: boolean;
  currentExercisePayloadIndex: number | null;
  currentSetNumber: number | null;
  exercises: WatchWorkoutExercise[];
  rest: WatchLiveRest | null;
}

export interface WatchWorkoutExercise {
  /** Its place in the workout, by which the watch names it. */
  payloadIndex: number;
  exerciseCode: string;
  name: string;
  thumbnailUrl: string | null;
  measurementCodes: string[];
  isWeightPerSide: boolean;
  groupId: number | null;
  sets: WatchSet[];
}

/** Values are in stored units, by measurement code. */
export interface WatchSet {
  setNumber: number;
  completed: boolean;
  type: SetType;
  values: Record<string, MeasurementValue>;
  planned: Record<string, MeasurementValue>;
}

export interface WatchLiveRest {
  endsAtMs: number;
  totalSeconds: number;
}

export interface WatchRoutine {
  id: string;
  title: string;
  subtitle: string;
  exercises: WatchRoutineExercise[];
}

export interface WatchRoutineExercise {
  exerciseCode: string;
  name: string;
  thumbnailUrl: string | null;
  measurementCodes: string[];
  setCount: number;
  /** "60 kg × 8-12". */
  targetSummary: string | null;
}

export interface WatchWater {
  /** YYYY-MM-DD. */
  date: string;
  drunkMl: number;
  glassMl: number;
}

export interface WatchGoal {
  goalInstanceId: string;
  name: string;
  measurementType: string;
  unit: string;
  target: number | null;
  value: number;
}

/** What has become of something that somebody said they ate. */
export interface WatchFoodNote {
  voiceLogId: string;
  capturedAt: string;
  status: 'waiting' | 'logged' | 'notUnderstood';
  text: string | null;
}
