import { describe, expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import { addDaysYmd } from '../utils/localDay.ts';
import type { GoalInstance } from './GoalInstance.ts';
import { isComplete, periodWindow, summarizeGoal, valuesByDay } from './goalMath.ts';
import type { GoalProgressEntry } from './GoalProgressEntry.ts';
import {
  computeGoalKeptRate,
  computeGoalMonthDots,
  computeGoalRecentDays,
  computeWeekdayConsistency,
  computeWeeklyTrend,
  recentMonths,
} from './goalStatistics.ts';
import { formatGoalValue } from './goalTexts.ts';
import { computeNutritionAdherenceScore } from './nutritionAdherence.ts';
import { dayOffText, goalPracticeDays, isGoalDueOn } from './practiceDays.ts';
import { goalStep, isWaterGoal, waterGlassesFromMl, waterInGoal } from './water.ts';

/** A Wednesday. */
const TODAY = '2026-03-11';

const goalOf = (more: Partial<GoalInstance> = {}): GoalInstance => ({
  goalInstanceId: 'g',
  name: 'Read',
  measurementType: 'CHECKBOX',
  cadence: 'DAILY',
  startDate: '2026-03-01',
  ...more,
});
const log = (entryDate: string, value = 1, more: Partial<GoalProgressEntry> = {}): GoalProgressEntry => ({
  creatorGoalProgressId: `${entryDate}${more.loggedAt}`,
  goalInstanceId: 'g',
  entryDate,
  value,
  ...more,
});
const daysAgo = (count: number) => addDaysYmd(TODAY, -count);

test.each([
  ['WEEKLY', '2026-03-15', '2026-03-09', '2026-03-16'],
  ['WEEKLY', '2026-03-09', '2026-03-09', '2026-03-16'],
  ['MONTHLY', '2024-12-15', '2024-12-01', '2025-01-01'],
  ['TOTAL', '2024-03-09', '0000-01-01', '2024-03-10'],
] as const)('the %s period of %s', (cadence, day, start, end) => {
  expect(periodWindow(cadence, day)).toEqual({ start, end });
});

test.each([
  ['COUNTDOWN_TIMER', 600, 599, false],
  ['COUNTDOWN_TIMER', 600, 600, true],
  ['GOAL_COUNT', null, 1, true],
  ['GOAL_COUNT', 8, 7, false],
  ['STAR_RATING', 10, 1, true],
] as const)('%s of %s is complete at %i: %s', (type, target, value, isDone) => {
  expect(isComplete(type, target, value, value)).toBe(isDone);
});

test('two devices that logged one day by hand count once, beside what came by itself', () => {
  const entries = [
    log(TODAY, 5, { loggedAt: '2026-03-11T08:00:00Z' }),
    log(TODAY, 6, { loggedAt: '2026-03-11T09:00:00Z' }),
    log(TODAY, 2, { sourceKey: 'activity:1' }),
  ];
  expect(valuesByDay(entries).get(TODAY)).toBe(8);
});

test('a streak outlasts an open today and days off', () => {
  const goal = goalOf({ trackingConfig: { practiceDays: [0, 2, 4] } });
  // Last Friday, and this Monday.
  const entries = [log('2026-03-04'), log('2026-03-06'), log('2026-03-09')];
  expect(summarizeGoal(goal, entries, TODAY)).toMatchObject({ streak: 3, complete: false, dayOff: false });
  expect(summarizeGoal(goal, entries, '2026-03-12')).toMatchObject({ streak: 0, dayOff: true });
  expect(isGoalDueOn(goal, '2026-03-12')).toBe(false);
  expect(inEnglish(dayOffText(goalPracticeDays(goal), '2026-03-12'))).toBe('Day off. Next on Friday.');
  expect(isGoalDueOn({ ...goal, cadence: 'WEEKLY' }, '2026-03-12')).toBe(true);
});

test.each([
  ['STAR_RATING', 6.5, null, '6.5/10'],
  ['COUNTDOWN_TIMER', 59.6, null, '1 min'],
  ['COUNTDOWN_TIMER', 90, null, '1m 30s'],
  ['COUNTDOWN_TIMER', -4, null, '0s'],
  ['GOAL_COUNT', 1, 'glasses', '1 glass'],
  ['GOAL_COUNT', 2.25, 'km', '2.3 km'],
  ['COUNTER', 3, null, '3'],
] as const)('%s %d %s reads %s', (type, value, unit, text) => {
  expect(inEnglish(formatGoalValue(type, value, unit))).toBe(text);
});

describe('statistics', () => {
  test('a weekly goal that is reached covers the rest of its week', () => {
    const goal = goalOf({ cadence: 'WEEKLY', measurementType: 'GOAL_COUNT', target: 3 });
    const reached = ['2026-03-09', '2026-03-10', '2026-03-11'].map((day) => log(day));
    const [month] = computeGoalMonthDots(goal, reached, TODAY, 1);
    expect(month?.days.slice(8, 15)).toEqual([
      'logged',
      'logged',
      'logged',
      'covered',
      'covered',
      'covered',
      'covered',
    ]);
    // The week of the first of March was missed, and the one after it.
    expect(computeGoalKeptRate(goal, reached, TODAY)).toBeCloseTo(1 / 3);
    expect(computeGoalRecentDays(goal, reached.slice(0, 2), TODAY, 3)).toEqual([
      'partial',
      'partial',
      'inactive',
    ]);
  });

  test('a new goal has missed nothing but today', () => {
    const goal = goalOf({ startDate: TODAY });
    expect(computeGoalRecentDays(goal, [], TODAY, 3)).toEqual(['inactive', 'inactive', 'missed']);
    expect(computeGoalKeptRate(goal, [], TODAY)).toBeNull();
  });

  test('weeks and weekdays of all goals', () => {
    const entries = [log(daysAgo(0)), log(daysAgo(1)), log(daysAgo(8))];
    const trend = computeWeeklyTrend([goalOf()], entries, TODAY, 3);
    expect(trend.map(({ kept, eligible }) => [kept, eligible])).toEqual([
      [0, 1],
      [1, 7],
      [2, 3],
    ]);
    expect(computeWeekdayConsistency([goalOf()], entries, TODAY).bestIndex).toBe(1);
    expect(computeWeekdayConsistency([], [], TODAY).bestIndex).toBeNull();
    expect(recentMonths('2024-01-15')).toEqual([
      { start: '2023-12-01', leading: 4, length: 31 },
      { start: '2024-01-01', leading: 0, length: 31 },
    ]);
  });
});

test('water and nutrition', () => {
  expect([2000, 249.4, 249.3, -5].map((ml) => waterGlassesFromMl(ml, 'metric'))).toEqual([8, 1, 0, 0]);
  expect(waterGlassesFromMl(473, 'imperial')).toBe(2);
  const inUnit = (unit: string | null, ml: number) => waterInGoal({ unit }, ml, 'metric');
  expect(inUnit('liters', 750)).toBe(0.75);
  expect(inUnit('ml', 750)).toBe(750);
  expect(inUnit('fl oz', 8 * 237)).toBe(64);
  expect([inUnit('vasos', 750), inUnit(null, 750)]).toEqual([3, 3]);
  expect(isWaterGoal(goalOf({ name: 'Waterfall', measurementType: 'COUNTER' }))).toBe(false);
  expect(isWaterGoal(goalOf({ name: 'Drink water', measurementType: 'COUNTER' }))).toBe(true);
  const oneGlass = (unit: string | null, name = 'Drink water') =>
    goalStep(goalOf({ name, unit, measurementType: 'GOAL_COUNT' }), 'metric');
  expect([oneGlass('liters'), oneGlass('ml'), oneGlass('glasses'), oneGlass('liters', 'Soup')]).toEqual([
    0.25, 250, 1, 1,
  ]);
  const targets = { dailyKcal: 2000, proteinG: 100, carbG: 200, fatG: 70 };
  const onTarget = { kcal: 2000, proteinG: 100, carbG: 200, fatG: 70 };
  expect(computeNutritionAdherenceScore(onTarget, targets)).toBe(100);
  expect(computeNutritionAdherenceScore({ ...onTarget, kcal: 3000 }, targets)).toBe(67);
  expect(computeNutritionAdherenceScore(onTarget, {})).toBeNull();
});
