import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { clamp } from '@corvanta/shared/src/utils/clamp';

const TIERS = ['spark', 'ember', 'blaze', 'inferno', 'legend'] as const;
/** The days with which each tier but the first begins. */
const STARTS = [7, 30, 100, 365];

export interface Intensity {
  tier: (typeof TIERS)[number];
  tierIndex: number;
  /** From 0 to 1. */
  level: number;
  /** A value between the two, by the level. */
  scale: (low: number, high: number) => number;
  /** The value of the tier. */
  pick: <Value>(...values: readonly [Value, Value, Value, Value, Value]) => Value;
}

/** How much happens for so many days. */
export function intensityFor(days: number): Intensity {
  const counted = clamp(Math.round(days), 1, 9999);
  const tierIndex = STARTS.filter((start) => counted >= start).length;
  const level = Math.min(1, Math.log10(counted) / 4);
  return {
    tier: TIERS[tierIndex] ?? 'spark',
    tierIndex,
    level,
    scale: (low, high) => low + (high - low) * level,
    pick: (...values) => values[tierIndex] ?? values[0],
  };
}

export const intensityOf = ({ intensityDays, streakDays }: CelebrationInfo) =>
  intensityFor(intensityDays ?? streakDays);
