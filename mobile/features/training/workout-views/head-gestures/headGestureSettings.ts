import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import {
  clampHeadGestureSensitivity,
  HEAD_GESTURE_SENSITIVITY_DEFAULT,
  HEAD_GESTURE_TYPES,
  type HeadGestureType,
} from './headGestureRules';

export interface HeadGestureSettings {
  enabled: boolean;
  /** The one that logs a set. */
  gesture: HeadGestureType;
  sensitivity: number;
}

function sanitize(stored: unknown): HeadGestureSettings {
  const { enabled, gesture, sensitivity } = isRecord(stored) ? stored : {};
  return {
    enabled: enabled === true,
    gesture: HEAD_GESTURE_TYPES.find((type) => type === gesture) ?? 'nod',
    sensitivity: clampHeadGestureSensitivity(Number(sensitivity ?? HEAD_GESTURE_SENSITIVITY_DEFAULT)),
  };
}

export const headGestureSettings = createPersistedExternalStore<HeadGestureSettings>({
  initialValue: sanitize(null),
  sanitize,
  equals: (a, b) => a.enabled === b.enabled && a.gesture === b.gesture && a.sensitivity === b.sensitivity,
  ...deviceJson('head-gesture-logging.v1'),
});

export const updateHeadGestureSettings = (change: Partial<HeadGestureSettings>) =>
  void headGestureSettings.update((current) => ({ ...current, ...change }));
