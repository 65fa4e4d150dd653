import type { HeadphoneMotionModule } from './HeadphoneMotionModule';

type Listener = Parameters<HeadphoneMotionModule['addListener']>[1];

const listeners = new Map<Listener, string>();
let isWorn = true;

/** For tests: how often the sensors were switched on and off. */
export const calls = { start: 0, stop: 0 };

const headphones: HeadphoneMotionModule = {
  isAvailable: () => true,
  getAuthorizationStatus: () => 'authorized',
  start: async () => {
    calls.start += 1;
  },
  stop: () => {
    calls.stop += 1;
  },
  addListener: (event, listener) => {
    listeners.set(listener, event);
    return { remove: () => listeners.delete(listener) };
  },
};

export const findHeadphoneMotion = (): HeadphoneMotionModule | null => (isWorn ? headphones : null);

/** For tests: a phone with or without such headphones. */
export function wearHeadphones(wear: boolean) {
  isWorn = wear;
  calls.start = 0;
  calls.stop = 0;
}

/** For tests: what the sensors send. */
export function sendHeadphoneEvent(
  name: 'onHeadphoneMotion' | 'onHeadphoneConnection',
  event: Record<string, unknown>,
) {
  for (const [listener, heard] of listeners) if (heard === name) listener(event);
}
