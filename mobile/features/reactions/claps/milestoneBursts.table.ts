/*
 * Holds what a milestone looks and feels like at each tier: a colour, and the bursts with their
 * delays. Higher tiers have more bursts, spread over a longer time.
 */
import type { ExplosionConfig } from '@corvanta/shared/src/utils/bursts/explosion';
import type { ClapTier } from './clapMilestones';

/** Amber, coral, gold. */
export const MILESTONE_TIER_COLORS: Record<ClapTier, string> = { 1: '#F59E0B', 2: '#FF6B4A', 3: '#FFD700' };

/**
 * `delay` is in milliseconds from the milestone and isn't part of the explosion's own settings.
 */
type Burst = Partial<ExplosionConfig> & { delay: number };

/**
 * `felt` is spread last and turns haptics off by default. Below, the first burst of a tier passes
 * its own, so the later ones are seen but not felt.
 */
const burst = (
  delay: number,
  emojis: readonly string[],
  maxCount: number,
  [emojiSize, gravity, lifetime, maxScale]: readonly [number, number, number, number],
  speed: readonly [number, number],
  felt: Partial<ExplosionConfig> = { haptics: false },
): Burst => ({ delay, emojis, maxCount, emojiSize, gravity, lifetime, maxScale, speed, ...felt });

/** What goes off when a milestone is reached, by its tier. */
export const MILESTONE_BURSTS: Record<ClapTier, readonly Burst[]> = {
  1: [burst(140, ['⚡', '✨', '💫', '⭐'], 10, [26, 0.2, 2400, 1.3], [10, 19], { hapticStyle: 'medium' })],
  2: [
    burst(140, ['🔥', '💥', '☄️', '✨'], 12, [30, 0.22, 2700, 1.38], [11, 21], {
      hapticStyle: 'heavy',
      hapticPattern: ['medium', 'heavy'],
    }),
    burst(400, ['✨', '⭐', '💫'], 8, [24, 0.16, 2300, 1.22], [8, 15]),
  ],
  3: [
    burst(140, ['🎉', '🎊', '💪', '💥'], 14, [32, 0.24, 3000, 1.42], [12, 23], {
      hapticStyle: 'heavy',
      hapticPattern: ['medium', 'heavy', 'heavy'],
      vibrationDuration: 30,
      vibrationPattern: [0, 16, 26, 22, 30, 36],
    }),
    burst(420, ['👑', '🏆', '💎'], 8, [36, 0.18, 2900, 1.45], [8, 16]),
    burst(680, ['✨', '⭐', '💫', '🌟'], 10, [24, 0.14, 2400, 1.24], [9, 17]),
  ],
};
