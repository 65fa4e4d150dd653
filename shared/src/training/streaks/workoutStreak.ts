import type { Translate } from '../../localization/phrase.ts';
import { clamp } from '../../utils/clamp.ts';
import type { CelebrationInfo } from './CelebrationInfo.ts';

const EVERYDAY_EFFECT = 'streak-furnace';
const HUNDRED_DAYS = 100;
/** From a hundred days on, every fiftieth is a milestone. */
const LATER_STEP = 50;
/** A milestone is never celebrated quietly, however early it comes. */
const LEAST_INTENSITY = 30;

const MILESTONE_EFFECTS = new Map([
  [5, 'confetti-artillery'],
  [10, 'fireworks-finale'],
  [20, 'bass-drop'],
  [30, 'thunder-storm'],
  [40, 'meteor-shower'],
  [50, 'crown-coronation'],
  [60, 'hyperdrive'],
  [70, 'volcano-eruption'],
  [80, 'power-surge'],
  [90, 'phoenix-rising'],
  [HUNDRED_DAYS, 'supernova'],
]);

export const isWorkoutStreakMilestone = (days: number): boolean =>
  MILESTONE_EFFECTS.has(days) || (days > HUNDRED_DAYS && days % LATER_STEP === 0);

/** The key of the effect that celebrates so many days of training in a row. */
export const workoutStreakEffect = (days: number): string =>
  (isWorkoutStreakMilestone(days) && MILESTONE_EFFECTS.get(Math.min(days, HUNDRED_DAYS))) || EVERYDAY_EFFECT;

/** What is celebrated after so many days of training in a row. */
export function workoutStreakMilestoneInfo(days: number, t: Translate): CelebrationInfo {
  const streakDays = clamp(Math.round(days), 1, 9999);
  return {
    streakDays,
    intensityDays: isWorkoutStreakMilestone(streakDays) ? Math.max(streakDays, LEAST_INTENSITY) : streakDays,
    goalName: t('Workout streak'),
    iconKind: 'IONICON',
    iconValue: 'flame',
    accent: '#FFBF00',
    headline: streakDays === 1 ? t('1 day in a row') : t('{count} days in a row', { count: streakDays }),
    subline: sublineFor(streakDays, t),
  };
}

function sublineFor(days: number, t: Translate): string {
  if (days >= HUNDRED_DAYS) return t('Triple digits. You are the routine now');
  if (days >= 30) return t('A month of showing up');
  if (days >= 7) return t('A full week strong');
  return t('Showed up again today');
}
