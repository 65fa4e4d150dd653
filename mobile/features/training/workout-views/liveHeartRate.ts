import { zoneAtPercent } from '@corvanta/shared/src/health/heartRateZones';
import { createSlot } from '#/lib/stores/createSlot';

export interface LiveHeartRate {
  bpm: number;
  /** The person's highest, when it can be worked out. */
  maxBpm: number | null;
}

/** The latest reading of a heart-rate monitor, while there is one and the person wants it shown. */
export const liveHeartRate = createSlot<{ reading?: LiveHeartRate }>({});

/** From 1 to 5, or null below the first zone or without a known maximum. */
export function heartRateZone({ bpm, maxBpm }: LiveHeartRate): number | null {
  return (maxBpm && zoneAtPercent((bpm / maxBpm) * 100)?.index) || null;
}
