import type { CelebrationEffect } from '../CelebrationEntry';
import { ConfettiArtillery } from './ConfettiArtillery';
import { StreakFurnace } from './StreakFurnace';

/** Every effect by its key. */
export const EFFECTS: Readonly<Record<string, CelebrationEffect>> = {
  'streak-furnace': StreakFurnace,
  'confetti-artillery': ConfettiArtillery,
};
