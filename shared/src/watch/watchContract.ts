/** What phone and watch app tell each other. The watch app is a program of its own: every name and value here is its, too. */
export const WATCH_CONTRACT_VERSION = 1;

/** The parts of the app that the watch shows. */
export const WATCH_WORKSPACE_KEYS = ['workout', 'nutrition', 'goals', 'activity'] as const;

export const WATCH_ACTIVITY_KINDS = ['RUN', 'WALK', 'HIKE', 'CYCLE', 'OTHER'] as const;
export type WatchActivityKind = (typeof WATCH_ACTIVITY_KINDS)[number];

export const WATCH_RPC_TYPES = [
  'requestSnapshot',
  'completeSet',
  'updateSet',
  'skipExercise',
  'pauseWorkout',
  'resumeWorkout',
  'finishWorkout',
  'startWorkout',
  'logWater',
  'logHabit',
  'setHabit',
  'importActivity',
  'setVoice',
  'voiceCommand',
  'heartRate',
  'importWorkout',
  'logFoodByVoice',
] as const;
export type WatchRpcType = (typeof WATCH_RPC_TYPES)[number];

/** One thing that the watch asks for. Its other fields come from outside, and are read where they are used. */
export interface WatchRpcRequest {
  /** The same for every repeat of one press. */
  actionId: string;
  type: WatchRpcType;
  readonly [field: string]: unknown;
}

export interface WatchRpcEnvelope {
  contractVersion: number;
  rpc: WatchRpcRequest;
}

export interface WatchRpcResult {
  ok: boolean;
  /** Says why it failed, or why nothing had to change. */
  reason?: string;
}
