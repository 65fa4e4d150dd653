import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface PushupCamera {
  /** Watches the person and tells of each push-up. It is drawn behind the count. */
  Sensor?: ComponentType<{ onRep: () => void }>;
}

/** Counts push-ups without a touch. */
export const pushupCamera = createSlot<PushupCamera>({});
