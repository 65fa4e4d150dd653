import { clamp } from '../../utils/clamp.ts';
import { isRecord } from '../../utils/isRecord.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { type IntervalLiveState, isOpenState } from './intervalSession.ts';
import type { SessionExercise } from './intervalSteps.ts';

/** Rounds of work and rest without any workout. */
export interface IntervalTimerConfig {
  rounds: number;
  workSeconds: number;
  /** 0 for no rest. */
  restSeconds: number;
  color: string;
}

export type IntervalTimerSetting = 'rounds' | 'workSeconds' | 'restSeconds';

const LIMITS: Readonly<Record<IntervalTimerSetting, readonly [least: number, most: number]>> = {
  rounds: [1, 99],
  workSeconds: [5, 3600],
  restSeconds: [0, 3600],
};

export function clampIntervalTimerValue(setting: IntervalTimerSetting, value: number): number {
  const [least, most] = LIMITS[setting];
  return clamp(Math.round(value) || 0, least, most);
}

/** It is part of the stored steps' ids, so it never changes. */
const ENTRY_KEY = 'interval-timer-work';

export function standaloneExercises({
  rounds,
  workSeconds,
  restSeconds,
}: IntervalTimerConfig): SessionExercise[] {
  const exercise: WorkoutDataEntry = {
    exerciseCode: '',
    exerciseName: 'Work',
    exerciseData: Array.from({ length: rounds }, (_, index) => ({
      setNumber: index + 1,
      setCompleted: false,
      setMeasurements: [
        { measurementCode: 'DURATION', measurementPlaceholder: workSeconds },
        ...(restSeconds > 0 ? [{ measurementCode: 'REST', measurementPlaceholder: restSeconds }] : []),
      ],
    })),
  };
  return [{ entryKey: ENTRY_KEY, exercise }];
}

export interface StoredIntervalTimer {
  config: IntervalTimerConfig;
  state: IntervalLiveState;
}

/** Null for what another version or a damaged store left behind, and for a timer that has run to its end. */
export function readStoredIntervalTimer(stored: unknown): StoredIntervalTimer | null {
  if (!isRecord(stored) || !isRecord(stored.config) || !isOpenState(stored.state)) return null;
  const { config } = stored;
  const isWithin = (setting: IntervalTimerSetting) =>
    typeof config[setting] === 'number' &&
    clampIntervalTimerValue(setting, config[setting]) === config[setting];
  const isValid =
    isWithin('rounds') &&
    isWithin('workSeconds') &&
    isWithin('restSeconds') &&
    typeof config.color === 'string';
  return isValid ? (stored as unknown as StoredIntervalTimer) : null;
}
