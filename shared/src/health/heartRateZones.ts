import { phrase, type Phrase } from '../localization/phrase.ts';
import type { HeartRateTarget } from './HeartRateTarget.ts';

export interface HeartRateZone extends HeartRateTarget {
  key: string;
  /** The number by which people know it. */
  index: number;
  label: Phrase;
  color: string;
}

const zone = (index: number, minPercent: number, color: string, label: Phrase): HeartRateZone => ({
  key: `zone-${index}`,
  index,
  label,
  color,
  minPercent,
  maxPercent: minPercent + 10,
});

/** Shares of the maximum heart rate. */
export const HEART_RATE_ZONES: readonly HeartRateZone[] = [
  zone(1, 50, '#60A5FA', phrase('Very light')),
  zone(2, 60, '#34D399', phrase('Light')),
  zone(3, 70, '#FBBF24', phrase('Moderate')),
  zone(4, 80, '#FB923C', phrase('Hard')),
  zone(5, 90, '#F87171', phrase('Maximum')),
];

/** The zone in which a share of the maximum lies; none below the first. */
export const zoneAtPercent = (percent: number): HeartRateZone | undefined =>
  HEART_RATE_ZONES.findLast(({ minPercent }) => percent >= minPercent);

/** The zone of the target's middle, else the nearest one. */
export const zoneForTarget = ({ minPercent, maxPercent }: HeartRateTarget): HeartRateZone =>
  zoneAtPercent((minPercent + maxPercent) / 2) ?? (HEART_RATE_ZONES[0] as HeartRateZone);

export interface HeartRateRange {
  minBpm: number;
  maxBpm: number;
}

export const heartRateRangeForTarget = (
  { minPercent, maxPercent }: HeartRateTarget,
  maximumBpm: number,
): HeartRateRange => ({
  minBpm: Math.round((minPercent / 100) * maximumBpm),
  maxBpm: Math.round((maxPercent / 100) * maximumBpm),
});

export const formatHeartRateRange = ({ minBpm, maxBpm }: HeartRateRange): Phrase =>
  phrase('{low}–{high} bpm', { low: minBpm, high: maxBpm });

export const formatHeartRateTargetPercent = ({ minPercent, maxPercent }: HeartRateTarget) =>
  `${minPercent}–${maxPercent}%`;
