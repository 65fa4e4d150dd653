/**
 * Every effect. The first is the quiet one, and plays for every key that isn't known. Then come those that a streak
 * meets, in the order of their days, and those that others choose.
 */
export const CELEBRATION_KEYS = [
  'streak-furnace',
  'confetti-artillery',
  'fireworks-finale',
  'bass-drop',
  'thunder-storm',
  'meteor-shower',
  'crown-coronation',
  'hyperdrive',
  'volcano-eruption',
  'power-surge',
  'phoenix-rising',
  'supernova',
  'orbit-counter',
  'neon-sign',
  'petal-bloom',
  'rocket-ride',
  'stadium-lights',
  'shockwave-slam',
  'ticker-parade',
  'typewriter-stamp',
  'comet-lasso',
  'virad-strike',
  'jackpot-reels',
  'domino-run',
  'aurora-veil',
  'constellation',
  'glass-shatter',
  'level-up',
  'liquid-fill',
] as const;

export type CelebrationKey = (typeof CELEBRATION_KEYS)[number];
