import type { GarminErrorCodeEnum } from '../api/valueSets/garminErrorCodeEnum.generated.ts';
import type { GarminErrorGarminConnectSettingEnum } from '../api/valueSets/garminErrorGarminConnectSettingEnum.generated.ts';
import type { GarminErrorMissingPermissionEnum } from '../api/valueSets/garminErrorMissingPermissionEnum.generated.ts';
import type { GarminExerciseMappingMatchEnum } from '../api/valueSets/garminExerciseMappingMatchEnum.generated.ts';
import type { GarminPushKindEnum } from '../api/valueSets/garminPushKindEnum.generated.ts';
import type { GarminRunStepInputIntensityEnum } from '../api/valueSets/garminRunStepInputIntensityEnum.generated.ts';
import type { Range } from '../utils/range.ts';

/** What became of one item that was sent to somebody's watch. */
export interface GarminSendResult {
  /** The watch's service had it already, just so. */
  unchanged?: boolean;
  /** Of a workout. */
  exercises?: GarminExerciseMapping[];
}

/** An exercise, and what the watch shows for it. */
export interface GarminExerciseMapping {
  exercise: string;
  /** Identifiers: words joined by underscores. */
  garminName: string | null;
  garminCategory: string | null;
  match?: GarminExerciseMappingMatchEnum;
}

/** Several items, sent one after the other until one failed. */
export interface GarminSendBatch {
  results?: GarminSendResult[];
  error?: GarminError | null;
  /** How many, the failed one among them. */
  notSent?: number;
}

/** An item that was sent earlier and is still there. */
export interface GarminPush {
  garminPushId: string;
  kind: GarminPushKindEnum;
  /** Of the workout, the run or the route. */
  entityId: string;
  pushedAt: string;
}

/** Why something could not be sent. */
export interface GarminError {
  code: GarminErrorCodeEnum;
  missingPermission?: GarminErrorMissingPermissionEnum;
  garminConnectSetting?: GarminErrorGarminConnectSettingEnum;
  retryAfterSeconds?: number;
}

/** A run of a plan, as a watch leads through it. */
export interface GarminRunSession {
  sessionId: string;
  title: string;
  /** YYYY-MM-DD */
  date: string;
  steps: GarminRunStep[];
}

export type GarminRunStep =
  | GarminPlainRunStep
  | { type: 'repeat'; repetitions: number; steps: GarminPlainRunStep[] };

export interface GarminPlainRunStep {
  type: 'step';
  intensity: GarminRunStepInputIntensityEnum;
  label: string;
  durationSeconds: number;
  /** In beats a minute. */
  heartRate?: Range;
  paceSecondsPerKm?: Range;
}
