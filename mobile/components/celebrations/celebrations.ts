import { workoutStreakEffect } from '@corvanta/shared/src/streaks/workoutStreak';
import type { CelebrationEntry } from './CelebrationEntry';
import { createFetchedEffect } from './createFetchedEffect';

const entry = <const Key extends string>(key: Key) => ({ key, component: createFetchedEffect(key) });

/** The first is the quiet one, and plays for every key that isn't known. */
const STREAK_FURNACE = entry('streak-furnace');

/** Every effect, in the order in which a streak meets them; behind these, those that others choose by their key. */
export const CELEBRATIONS: readonly CelebrationEntry[] = [STREAK_FURNACE, entry('confetti-artillery')];

export const findCelebration = (key: string): CelebrationEntry =>
  CELEBRATIONS.find((one) => one.key === key) ?? STREAK_FURNACE;

/** What plays after so many days of training in a row. */
export const workoutStreakCelebration = (days: number): CelebrationEntry =>
  findCelebration(workoutStreakEffect(days));
