import { type Phrase, phrase } from '../localization/phrase.ts';
import { groupBy } from '../utils/groupBy.ts';
import type { GoalInstance } from './GoalInstance.ts';
import { summarizeGoal } from './goalMath.ts';
import type { LoggedDay } from './GoalProgressEntry.ts';

export interface AchievementStats {
  goals: number;
  /** Days on which something was logged, of all goals together. */
  activeDays: number;
  checkIns: number;
  longestStreak: number;
  sharedGoals: number;
  /** All goals that are due, done today. */
  doneToday: number;
}

export interface Achievement {
  id: string;
  /** What was counted for it. */
  stat: keyof AchievementStats;
  title: Phrase;
  line: Phrase;
  isEarned: boolean;
  /** 0 to 1. */
  progress: number;
}

export function computeAchievementStats(
  goals: readonly GoalInstance[],
  entries: readonly LoggedDay[],
  today: string,
): AchievementStats {
  const byGoal = groupBy(entries, ({ goalInstanceId }) => goalInstanceId);
  const summaries = goals.map((goal) => summarizeGoal(goal, byGoal.get(goal.goalInstanceId) ?? [], today));
  return {
    goals: goals.length,
    activeDays: new Set(entries.filter(({ value }) => value > 0).map(({ entryDate }) => entryDate)).size,
    checkIns: summaries.reduce((sum, { daysLogged }) => sum + daysLogged, 0),
    longestStreak: Math.max(0, ...summaries.map(({ streak }) => streak)),
    sharedGoals: goals.filter(({ memberCount = 1 }) => memberCount > 1).length,
    doneToday: summaries.filter(({ complete, dayOff }) => complete && !dayOff).length,
  };
}

type Badge = readonly [id: string, title: Phrase, stat: keyof AchievementStats, wanted: number, line: Phrase];

const BADGES: readonly Badge[] = [
  ['first-goal', phrase('First goal'), 'goals', 1, phrase('Make a goal')],
  ['three-goals', phrase('On a roll'), 'goals', 3, phrase('Keep 3 goals')],
  ['ten-goals', phrase('Ambitious'), 'goals', 10, phrase('Keep 10 goals')],
  ['first-check-in', phrase('Begun'), 'checkIns', 1, phrase('Check in once')],
  ['check-ins-25', phrase('Habit seed'), 'checkIns', 25, phrase('Check in 25 times')],
  ['check-ins-100', phrase('Hundred'), 'checkIns', 100, phrase('Check in 100 times')],
  ['check-ins-365', phrase('A year’s worth'), 'checkIns', 365, phrase('Check in 365 times')],
  ['check-ins-1000', phrase('A thousand times'), 'checkIns', 1000, phrase('Check in 1,000 times')],
  ['streak-3', phrase('Three in a row'), 'longestStreak', 3, phrase('Keep a goal 3 days in a row')],
  ['streak-7', phrase('A whole week'), 'longestStreak', 7, phrase('Keep a goal 7 days in a row')],
  ['streak-14', phrase('Fortnight'), 'longestStreak', 14, phrase('Keep a goal 14 days in a row')],
  ['streak-30', phrase('A whole month'), 'longestStreak', 30, phrase('Keep a goal 30 days in a row')],
  ['streak-60', phrase('Second nature'), 'longestStreak', 60, phrase('Keep a goal 60 days in a row')],
  ['streak-100', phrase('Unshakable'), 'longestStreak', 100, phrase('Keep a goal 100 days in a row')],
  ['streak-365', phrase('Four seasons'), 'longestStreak', 365, phrase('Keep a goal 365 days in a row')],
  ['days-7', phrase('First week'), 'activeDays', 7, phrase('Check in on 7 days')],
  ['days-30', phrase('First month'), 'activeDays', 30, phrase('Check in on 30 days')],
  ['days-100', phrase('Hundred days'), 'activeDays', 100, phrase('Check in on 100 days')],
  ['days-365', phrase('All year round'), 'activeDays', 365, phrase('Check in on 365 days')],
  ['shared', phrase('Together'), 'sharedGoals', 1, phrase('Keep a goal with a friend')],
  ['shared-3', phrase('Good company'), 'sharedGoals', 3, phrase('Keep 3 goals with friends')],
  ['today-3', phrase('Good day'), 'doneToday', 3, phrase('Finish 3 goals in one day')],
  ['today-5', phrase('Great day'), 'doneToday', 5, phrase('Finish 5 goals in one day')],
  ['today-10', phrase('Perfect day'), 'doneToday', 10, phrase('Finish 10 goals in one day')],
];

export function evaluateAchievements(stats: AchievementStats) {
  const achievements = BADGES.map(([id, title, stat, wanted, line]): Achievement => {
    const progress = Math.min(1, stats[stat] / wanted);
    return { id, stat, title, line, isEarned: progress === 1, progress };
  });
  return {
    achievements,
    earnedTotal: achievements.filter(({ isEarned }) => isEarned).length,
    total: achievements.length,
  };
}
