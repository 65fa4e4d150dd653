import type { IconName } from '#/components/type/Icon';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { KeyboardRequest } from './keyboardRequest';

/** Measures an amount in place of typing it: counts push-ups, times laps, draws a distance on a map. */
export interface KeyboardTool {
  label: string;
  icon: IconName;
  open: (request: KeyboardRequest) => void;
}

export type KeyboardToolName = 'pushupCounter' | 'lapCounter' | 'paceMap';

/** Each feature sets its own line when it starts; until then the keyboard doesn't offer the tool. */
export const keyboardTools = createExternalStore<Partial<Record<KeyboardToolName, KeyboardTool>>>({
  initialValue: {},
});

/** The tool for this field, if it wants one and there is one. */
export function useKeyboardTool(request: KeyboardRequest): KeyboardTool | undefined {
  const { pushupCounter, lapCounter, paceMap } = useExternalStore(keyboardTools);
  if (request.enablePushupAutoCount) return pushupCounter;
  if (request.enableLapCounter) return lapCounter;
  return request.enablePaceMap ? paceMap : undefined;
}
