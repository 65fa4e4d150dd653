import { phrase } from '@corvanta/shared/src/localization/phrase';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** How far people lean their phone to see what others have: how far it tilts sideways, in radians. */

export interface TiltThresholds {
  /** Below this nothing shows. */
  deadzoneRad: number;
  /** So much further everything does. */
  rangeRad: number;
}

export const TILT_SENSITIVITY_MIN = 1;
export const TILT_SENSITIVITY_MAX = 5;
const TILT_SENSITIVITY_DEFAULT = 3;

const MEDIUM = { label: phrase('Medium'), deadzoneRad: 0.06, rangeRad: 0.44 };
const LEVELS = [
  { label: phrase('Lowest'), deadzoneRad: 0.12, rangeRad: 0.7 },
  { label: phrase('Low'), deadzoneRad: 0.09, rangeRad: 0.55 },
  MEDIUM,
  { label: phrase('High'), deadzoneRad: 0.04, rangeRad: 0.33 },
  { label: phrase('Highest'), deadzoneRad: 0.025, rangeRad: 0.22 },
];

export function clampTiltSensitivity(sensitivity: number): number {
  const whole = Math.round(sensitivity);
  if (!Number.isFinite(whole)) return TILT_SENSITIVITY_DEFAULT;
  return Math.min(TILT_SENSITIVITY_MAX, Math.max(TILT_SENSITIVITY_MIN, whole));
}

const levelOf = (sensitivity: number) => LEVELS[clampTiltSensitivity(sensitivity) - 1] ?? MEDIUM;

export const tiltThresholdsFor = (sensitivity: number): TiltThresholds => {
  const { deadzoneRad, rangeRad } = levelOf(sensitivity);
  return { deadzoneRad, rangeRad };
};

export const tiltSensitivityLabel = (sensitivity: number) => levelOf(sensitivity).label;

export function describeTiltSensitivity(sensitivity: number) {
  const { deadzoneRad, rangeRad } = levelOf(sensitivity);
  const toDegrees = (radians: number) => Math.round((radians * 180) / Math.PI);
  return { startDeg: toDegrees(deadzoneRad), fullDeg: toDegrees(deadzoneRad + rangeRad) };
}

/** How much of what is hidden shows, from 0 to 1. */
export function tiltPeekProgress(angle: number, { deadzoneRad, rangeRad }: TiltThresholds): number {
  'worklet';
  return Math.min(1, Math.max(0, (Math.abs(angle) - deadzoneRad) / rangeRad));
}

/** The same with the side to which the phone leans: below 0 is left. */
export function tiltPeekSignedProgress(angle: number, thresholds: TiltThresholds): number {
  'worklet';
  const progress = tiltPeekProgress(angle, thresholds);
  return angle < 0 && progress > 0 ? -progress : progress;
}

const sensitivityStore = createPersistedExternalStore({
  initialValue: { sensitivity: TILT_SENSITIVITY_DEFAULT },
  equals: (one, other) => one.sensitivity === other.sensitivity,
  ...deviceJson('tilt-peek.v1'),
  sanitize: (stored) => ({
    sensitivity: clampTiltSensitivity(
      isRecord(stored) ? Number(stored.sensitivity ?? Number.NaN) : Number.NaN,
    ),
  }),
});

export const setTiltPeekSensitivity = (sensitivity: number) =>
  void sensitivityStore.set({ sensitivity: clampTiltSensitivity(sensitivity) });
export const useTiltPeekSensitivity = () => useExternalStore(sensitivityStore).sensitivity;
