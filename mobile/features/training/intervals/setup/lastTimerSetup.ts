import {
  clampIntervalTimerValue,
  type IntervalTimerConfig,
  type IntervalTimerSetting,
} from '@corvanta/shared/src/training/intervals/standaloneTimer';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

export type TimerSetup = Omit<IntervalTimerConfig, 'color'>;

const FIRST: TimerSetup = { rounds: 8, workSeconds: 30, restSeconds: 15 };

/** The rounds and times that the timer was last started with: most people train by the same ones again. */
export const lastTimerSetup = createPersistedExternalStore<TimerSetup>({
  initialValue: FIRST,
  sanitize: (stored) => {
    const values = toRecord(stored);
    const read = (setting: IntervalTimerSetting) => {
      const value = values[setting];
      return typeof value === 'number' ? clampIntervalTimerValue(setting, value) : FIRST[setting];
    };
    return {
      rounds: read('rounds'),
      workSeconds: read('workSeconds'),
      restSeconds: read('restSeconds'),
    };
  },
  ...deviceJson('cv-interval-setup'),
});
