/*
 * Builds one entry for each key, in the order of the keys, and finds entries by key. A streak's
 * effect goes through the same lookup, so an unknown one also ends at the first entry.
 */
import { workoutStreakEffect } from '@corvanta/shared/src/training/streaks/workoutStreak';
import type { CelebrationEntry } from './CelebrationEntry';
import { CELEBRATION_KEYS } from './celebrationKeys';
import { createFetchedEffect } from './createFetchedEffect';

const [firstKey, ...otherKeys] = CELEBRATION_KEYS;
const toEntry = (key: (typeof CELEBRATION_KEYS)[number]) => ({ key, component: createFetchedEffect(key) });
/**
 * Kept by name so the fallback is the very object that heads the list.
 */
const quietOne: CelebrationEntry = toEntry(firstKey);

export const CELEBRATIONS: readonly CelebrationEntry[] = [quietOne, ...otherKeys.map(toEntry)];

export const findCelebration = (key: string): CelebrationEntry =>
  CELEBRATIONS.find((one) => one.key === key) ?? quietOne;

/** What plays after so many days of training in a row. */
export const workoutStreakCelebration = (days: number): CelebrationEntry =>
  findCelebration(workoutStreakEffect(days));
