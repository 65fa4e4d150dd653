import type { IconName } from '#/components/type/Icon';
import { createSlot } from '#/lib/stores/createSlot';
import type { KeyboardRequest } from './keyboardRequest';

/** Measures an amount in place of typing it: counts push-ups, times laps, draws a distance on a map, feels the heart. */
export interface KeyboardTool {
  label: string;
  icon: IconName;
  open: (request: KeyboardRequest) => void;
}

export type KeyboardToolName = 'pushupCounter' | 'lapCounter' | 'paceMap' | 'heartRateMonitor';

/** The keyboard offers those that are there. */
export const keyboardTools = createSlot<Partial<Record<KeyboardToolName, KeyboardTool>>>({});

/** The tool for this field, if it wants one and there is one. */
export function useKeyboardTool(request: KeyboardRequest): KeyboardTool | undefined {
  const { pushupCounter, lapCounter, paceMap, heartRateMonitor } = keyboardTools.use();
  if (request.enablePushupAutoCount) return pushupCounter;
  if (request.enableLapCounter) return lapCounter;
  if (request.enableHeartRateMonitor) return heartRateMonitor;
  return request.enablePaceMap ? paceMap : undefined;
}
