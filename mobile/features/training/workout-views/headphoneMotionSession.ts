import { findHeadphoneMotion } from '#/platform/headphone-motion/headphoneMotion';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Angles in radians, rates in radians a second, the time in seconds. */
export interface HeadMotionSample {
  pitch: number;
  roll: number;
  yaw: number;
  rotationRateX: number;
  rotationRateY: number;
  rotationRateZ: number;
  timestamp: number;
}

export interface HeadMotionListener {
  onSample?: ((sample: HeadMotionSample) => void) | undefined;
  onConnectionChange?: ((isConnected: boolean) => void) | undefined;
}

const STATUSES = ['authorized', 'denied', 'restricted', 'notDetermined'] as const;
export type HeadMotionAuthorization = (typeof STATUSES)[number] | 'unknown';

export function isHeadphoneMotionAvailable(): boolean {
  try {
    return findHeadphoneMotion()?.isAvailable() === true;
  } catch {
    return false;
  }
}

export function getHeadphoneMotionAuthorizationStatus(): HeadMotionAuthorization {
  try {
    const answer = findHeadphoneMotion()?.getAuthorizationStatus();
    return STATUSES.find((status) => status === answer) ?? 'unknown';
  } catch {
    return 'unknown';
  }
}

const listeners = new Set<HeadMotionListener>();
let stopFeed = () => {};

/** Listens to head movements. The sensors run while there is a listener. */
export function acquireHeadphoneMotionSession(listener: HeadMotionListener): { release: () => void } {
  if (!isHeadphoneMotionAvailable()) return { release: () => {} };
  // A copy, so that a caller who registers the same listener twice can remove one of them.
  const own = { ...listener };
  listeners.add(own);
  if (listeners.size === 1) stopFeed = startFeed();
  return {
    release: () => {
      if (listeners.delete(own) && listeners.size === 0) stopFeed();
    },
  };
}

function startFeed(): () => void {
  const headphones = findHeadphoneMotion();
  const motion = headphones?.addListener('onHeadphoneMotion', (event) => {
    const sample = readSample(event);
    if (sample) for (const listener of listeners) listener.onSample?.(sample);
  });
  const connection = headphones?.addListener('onHeadphoneConnection', ({ connected }) => {
    for (const listener of listeners) listener.onConnectionChange?.(connected === true);
  });
  quietly(() => headphones?.start());
  return () => {
    motion?.remove();
    connection?.remove();
    quietly(() => headphones?.stop());
  };
}

/** Headphones that were taken off cause an error here. Their connection event reports the same. */
function quietly(call: () => unknown) {
  const run = async () => call();
  run().catch(reportUnexpected);
}

function readSample(event: Record<string, unknown>): HeadMotionSample | null {
  const { pitch, roll, yaw, timestamp } = event;
  if (!isNumber(pitch) || !isNumber(roll) || !isNumber(yaw) || !isNumber(timestamp)) return null;
  const rate = (value: unknown) => (isNumber(value) ? value : 0);
  return {
    pitch,
    roll,
    yaw,
    rotationRateX: rate(event['rotationRateX']),
    rotationRateY: rate(event['rotationRateY']),
    rotationRateZ: rate(event['rotationRateZ']),
    timestamp,
  };
}

const isNumber = (value: unknown): value is number => typeof value === 'number';
