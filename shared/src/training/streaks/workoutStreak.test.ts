/*
 * Checks which day counts are milestones, which effect they play, and how a count is rounded,
 * limited and put into words.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import {
  isWorkoutStreakMilestone,
  workoutStreakEffect,
  workoutStreakMilestoneInfo,
} from './workoutStreak.ts';

test.each([
  [5, true, 'confetti-artillery'],
  [90, true, 'phoenix-rising'],
  [100, true, 'supernova'],
  [150, true, 'supernova'],
  [1000, true, 'supernova'],
  [7, false, 'streak-furnace'],
  [50.5, false, 'streak-furnace'],
  [101, false, 'streak-furnace'],
  [110, false, 'streak-furnace'],
  [0, false, 'streak-furnace'],
])('%d days: a milestone is %s, and %s plays', (days, isMilestone, effect) => {
  expect(isWorkoutStreakMilestone(days)).toBe(isMilestone);
  expect(workoutStreakEffect(days)).toBe(effect);
});

// 4.6 is rounded to 5 before anything else is decided, so it counts as a milestone and its
// intensity is raised to 30. 7 is no milestone and keeps its own number, and 12,000 is cut to
// 9999, which isn't a multiple of 50.
test.each([
  [0, 1, 1, '1 day in a row', 'Showed up again today'],
  [4.6, 5, 30, '5 days in a row', 'Showed up again today'],
  [7, 7, 7, '7 days in a row', 'A full week strong'],
  [40, 40, 40, '40 days in a row', 'A month of showing up'],
  [12_000, 9999, 9999, '9999 days in a row', 'Triple digits. You are the routine now'],
])('%d days are told as %i', (days, streakDays, intensityDays, headline, subline) => {
  const info = workoutStreakMilestoneInfo(days, inEnglish);
  expect(info).toMatchObject({ streakDays, intensityDays, headline, subline });
});
