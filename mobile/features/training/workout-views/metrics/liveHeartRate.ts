import { createSlot } from '#/lib/stores/createSlot';

export interface LiveHeartRate {
  bpm: number;
  /** The person's highest, when it can be worked out. */
  maxBpm: number | null;
}

/** The latest reading of a heart-rate monitor, while there is one and the person wants it shown. */
export const liveHeartRate = createSlot<{ reading?: LiveHeartRate }>({});

/** Zones begin at these shares of the highest heart rate. */
const ZONE_STARTS = [0.5, 0.6, 0.7, 0.8, 0.9];

/** From 1 to 5, or null below the first zone or without a known maximum. */
export function heartRateZone({ bpm, maxBpm }: LiveHeartRate): number | null {
  if (!maxBpm) return null;
  return ZONE_STARTS.filter((start) => bpm >= start * maxBpm).length || null;
}
