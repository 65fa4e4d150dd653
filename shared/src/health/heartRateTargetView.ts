import { phrase } from '../localization/phrase.ts';
import { clamp } from '../utils/clamp.ts';
import type { HeartRateTarget } from './HeartRateTarget.ts';
import {
  formatHeartRateRange,
  formatHeartRateTargetPercent,
  HEART_RATE_ZONES,
  type HeartRateRange,
  heartRateRangeForTarget,
  zoneForTarget,
} from './heartRateZones.ts';

/** Targets and readings are drawn between these shares of the maximum heart rate. */
const HEART_RATE_SCALE = { minPercent: 50, maxPercent: 100 };

/** Where a share of the maximum stands on the scale, from 0 to 1. */
export const heartRateScalePosition = (percent: number) =>
  clamp(
    (percent - HEART_RATE_SCALE.minPercent) / (HEART_RATE_SCALE.maxPercent - HEART_RATE_SCALE.minPercent),
    0,
    1,
  );

export function heartRateReadingStatus(bpm: number, { minBpm, maxBpm }: HeartRateRange) {
  if (bpm < minBpm) return 'below';
  return bpm > maxBpm ? 'above' : 'in';
}

export type HeartRateTargetView = ReturnType<typeof heartRateTargetView>;

/** Everything that is shown of a target: its zones, its range in beats, and how the heart stands to it. */
export function heartRateTargetView(
  target: HeartRateTarget,
  maximumBpm?: number | null,
  currentBpm?: number | null,
) {
  const overlapping = HEART_RATE_ZONES.filter(
    (zone) => target.minPercent < zone.maxPercent && target.maxPercent > zone.minPercent,
  );
  const zone = zoneForTarget(target);
  const zones = overlapping.length > 0 ? overlapping : [zone];
  const [first, last] = [zones[0]?.index, zones.at(-1)?.index];
  const range = maximumBpm ? heartRateRangeForTarget(target, maximumBpm) : null;
  const hasReading = Number.isFinite(currentBpm) && Number(currentBpm) > 0;
  return {
    target,
    zones,
    zone,
    zoneLabel:
      first === last
        ? phrase('Zone {number}', { number: first ?? '' })
        : phrase('Zones {first}-{last}', { first: first ?? '', last: last ?? '' }),
    percentLabel: formatHeartRateTargetPercent(target),
    range,
    rangeLabel: range && formatHeartRateRange(range),
    band: {
      start: heartRateScalePosition(target.minPercent),
      end: heartRateScalePosition(target.maxPercent),
    },
    reading:
      range && maximumBpm && hasReading
        ? {
            bpm: Math.round(Number(currentBpm)),
            status: heartRateReadingStatus(Number(currentBpm), range),
            position: heartRateScalePosition((Number(currentBpm) / maximumBpm) * 100),
          }
        : null,
  };
}
