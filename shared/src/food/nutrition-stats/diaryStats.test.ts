import { expect, test } from 'vitest';
import type { DiaryEntry, MacroSnapshot } from '../nutrition/diary/DiaryEntry.ts';
import type { Wisher } from '../nutrition-target/weightAdvice.ts';
import { addDaysYmd } from '../../utils/localDay.ts';
import { calendarCells, calorieBars } from './calorieBars.ts';
import { dayPillVerdict } from './dayPillVerdict.ts';
import { dayRecords } from './dayRecords.ts';
import { toDiaryPeriod } from './diaryPeriod.ts';
import { type DayTotal, partialDayFloor, rollupDays } from './dayTotals.ts';
import { energyBalance, maintenanceKcal, weeklyBalance } from './energyBalance.ts';
import { loggingStreaks } from './loggingStreaks.ts';
import { mealBreakdown } from './mealBreakdown.ts';
import { macroAverages, targetAdherence } from './targetAdherence.ts';
import { topFoods } from './topFoods.ts';
import { weekdayAverages, weekendGap } from './weekdayAverages.ts';
import { weightTrend } from './weightTrend.ts';

let ids = 0;
const entry = (entryDate: string, eaten: MacroSnapshot, rest: Partial<DiaryEntry> = {}): DiaryEntry => ({
  diaryEntryId: `${(ids += 1)}`,
  entryDate,
  mealSlot: 'LUNCH',
  macroSnapshot: eaten,
  ...rest,
});
/** Days in a row from Monday, 2 March 2026 on. Null was not logged. */
const daysOf = (...kcals: (number | null)[]): DayTotal[] =>
  rollupDays(
    kcals.flatMap((kcal, index) => (kcal === null ? [] : entry(addDaysYmd('2026-03-02', index), { kcal }))),
  );

test('entries are added up by day; one without a day is left out', () => {
  const days = rollupDays([
    entry('2026-03-02', { kcal: 300, proteinG: 20 }),
    entry('', { kcal: 999 }),
    entry('2026-03-01', { kcal: 100 }),
    entry('2026-03-02', {}, { macroSnapshot: null, quickAddMacros: { kcal: 200 } }),
  ]);
  expect(days).toMatchObject([
    { date: '2026-03-01', kcal: 100, entryCount: 1 },
    { date: '2026-03-02', kcal: 500, proteinG: 20, entryCount: 2 },
  ]);
  expect([2000, 1200, 0].map(partialDayFloor)).toEqual([500, 400, 400]);
});

const over = { dayIsOver: true };
const losing = { underIsGood: true };
test.each([
  [0, 2000, over, 'empty'],
  [300, 0, over, 'neutral'],
  [300, 2000, over, 'neutral'],
  [1000, 2000, { ...over, ...losing }, 'good'],
  [1000, 2000, over, 'bad'],
  [1600, 2000, over, 'warn'],
  [1000, 2000, {}, 'pending'],
  [1900, 2000, {}, 'good'],
  [2150, 2000, {}, 'good'],
  [2400, 2000, losing, 'warn'],
  [3000, 2000, losing, 'bad'],
  [3000, 2000, {}, 'warn'],
])('%s kcal of %s, told %o, is %s', (kcal, target, state, verdict) => {
  expect(dayPillVerdict(kcal, target, state)).toBe(verdict);
});

test('the balance counts whole days against what a person burns, which their plan tells', () => {
  expect(energyBalance(daysOf(1500, 1500, 1500, 1500, 1500, 1500, 1500, 300), 2000)).toEqual({
    totalDelta: -3500,
    avgDelta: -500,
    countedDays: 7,
    loggedDays: 8,
    partialDays: 1,
    massKg: -3500 / 7700,
  });
  const plan = (dailyKcal: number, goalType: 'LOSE' | 'GAIN', rate = 0.5) =>
    maintenanceKcal({ dailyKcal, goalType, targetRatePctBWPerWeek: rate }, 80);
  expect([plan(2060, 'LOSE'), plan(2940, 'GAIN'), plan(2060, 'LOSE', 0)]).toEqual([2500, 2500, null]);
  expect(maintenanceKcal({ dailyKcal: 2060, targetRatePctBWPerWeek: 0.5 }, null)).toBeNull();
  expect(maintenanceKcal({ dailyKcal: 2300, goalType: 'MAINTAIN' }, null)).toBe(2300);
  expect(weeklyBalance(daysOf(1800, 300, null, null, null, null, 2600), 2000, 0)).toMatchObject([
    { weekStart: '2026-03-01', loggedDays: 2, countedDays: 1, avgKcal: 1800, deltaTotal: -200 },
    { weekStart: '2026-03-08', loggedDays: 1, countedDays: 1, avgKcal: 2600, deltaTotal: 600 },
  ]);
});

test('a weekend is compared with the week once both have enough days', () => {
  const week = [2000, 2000, 2000, 2000, 2000, 2600, 2800];
  expect(weekendGap(weekdayAverages(daysOf(...week), 2000))).toBeNull();
  const averages = weekdayAverages(daysOf(...week, ...week), 2000);
  expect(averages[0]).toEqual({ dow: 0, avgKcal: 2800, dayCount: 2 });
  expect(weekendGap(averages)).toEqual({ weekdayAvg: 2000, weekendAvg: 2700, gap: 700 });
});

test('a streak goes on through today, and the earlier of two equal ones is the longest', () => {
  const days = daysOf(1, 1, 1, null, 1, 1, 1);
  expect(loggingStreaks(days, '2026-03-09')).toEqual({
    current: 3,
    longest: 3,
    longestEnd: '2026-03-04',
    totalDaysLogged: 6,
    coverage: 6 / 7,
  });
  expect(loggingStreaks(days, '2026-03-10').current).toBe(0);
  expect(loggingStreaks(days, '2026-03-07')).toMatchObject({ current: 2, totalDaysLogged: 5 });
  expect(loggingStreaks([], '2026-03-10')).toMatchObject({ longest: 0, longestEnd: null, coverage: 0 });
});

test('the same food counts once however it is written, and typed calories with a name count, too', () => {
  const foods = topFoods([
    entry('2026-03-02', { name: 'Milk', kcal: 100 }),
    entry('2026-03-02', { name: ' Oat milk ', brand: 'Oatly', kcal: 50 }),
    entry('2026-03-02', { name: 'oat MILK', kcal: 60 }),
    entry('2026-03-02', { name: 'Canteen', kcal: 700 }, { loggedVia: 'QUICK_ADD' }),
    entry('2026-03-02', { name: ' ', kcal: 10 }),
  ]);
  expect(foods).toEqual([
    { name: 'Oat milk', brand: 'Oatly', count: 2, totalKcal: 110 },
    { name: 'Canteen', brand: null, count: 1, totalKcal: 700 },
    { name: 'Milk', brand: null, count: 1, totalKcal: 100 },
  ]);
});

test('records, the target and averages leave out days that were started and forgotten', () => {
  const days = daysOf(100, 2100, 1900, 2500, 1500);
  const { onTarget, biggest, leanest } = dayRecords(days, 2000);
  expect([onTarget?.kcal, biggest?.kcal, leanest?.kcal]).toEqual([2100, 2500, 1500]);
  expect(dayRecords(daysOf(100), 2000).leanest).toBeNull();
  expect(targetAdherence(days, 2000)).toEqual({ under: 1, onTarget: 2, over: 1, countedDays: 4 });
  expect(targetAdherence(days, 0).countedDays).toBe(0);
  const eaten = rollupDays([
    entry('2026-03-02', { kcal: 2000, proteinG: 130 }),
    entry('2026-03-03', { kcal: 1800, proteinG: 140 }),
    entry('2026-03-04', { kcal: 100, proteinG: 999 }),
  ]);
  expect(macroAverages(eaten, 2000, 150)).toMatchObject({
    countedDays: 2,
    kcal: 1900,
    proteinG: 135,
    proteinHitDays: 1,
  });
  expect(macroAverages(eaten, 2000)?.proteinHitDays).toBeNull();
});

test('bars end where the range does, and show what there is when no day is whole', () => {
  const days = daysOf(null, null, 2000, 300, null, null, null, 200, 400);
  const bars = calorieBars(days, { from: '2026-03-04', to: '2026-03-11' }, 2000, 'week', 1);
  expect(bars).toEqual([
    { from: '2026-03-04', to: '2026-03-08', kcal: 2000, loggedDays: 2, countedDays: 1 },
    { from: '2026-03-09', to: '2026-03-11', kcal: 300, loggedDays: 2, countedDays: 0 },
  ]);
  expect(
    calorieBars(days, { from: '2026-02-27', to: '2026-03-04' }, 2000, 'month').map(({ from }) => from),
  ).toEqual(['2026-02-27', '2026-03-01']);
  expect(calendarCells(days, { from: '2026-03-03', to: '2026-03-04' }, 2000)).toEqual([
    { date: '2026-03-03', kcal: null, ratio: null },
    { date: '2026-03-04', kcal: 2000, ratio: 1 },
  ]);
});

test('meals share the energy of whole days', () => {
  const entries = [
    entry('2026-03-02', { kcal: 300 }, { mealSlot: 'BREAKFAST' }),
    entry('2026-03-02', { kcal: 600 }, { mealSlot: 'CUSTOM' }),
    entry('2026-03-03', { kcal: 900 }, { mealSlot: 'BREAKFAST' }),
    entry('2026-03-04', { kcal: 100 }),
  ];
  expect(mealBreakdown(entries, rollupDays(entries), 1600)).toEqual([
    { slot: 'BREAKFAST', kcalPerDay: 600, share: 2 / 3 },
    { slot: 'OTHER', kcalPerDay: 300, share: 1 / 3 },
  ]);
  expect(mealBreakdown(entries.slice(3), rollupDays(entries), 1600)).toEqual([]);
});

test('the weight has a trend from a week on', () => {
  const logs = [80, 0, 79.2].map((weightKg, index) => ({
    weightKg,
    recordedAt: new Date(2026, 2, 2 + index * 3 + (index === 2 ? 1 : 0), 7).toISOString(),
  }));
  const march = { from: '2026-03-01', to: '2026-03-31' };
  const trend = weightTrend(logs, march);
  expect(trend).toMatchObject({ logCount: 2, spanDays: 7 });
  expect(trend?.kgPerWeek).toBeCloseTo(-0.8);
  expect(trend?.deltaKg).toBeCloseTo(-0.8);
  expect(weightTrend(logs, { ...march, to: '2026-03-08' })).toBeNull();
});

test('a time leaves the current day out of its averages while it runs, unless there is no other', () => {
  const days = daysOf(2000, 100, 900);
  const diary = { entries: [], days, weightLogs: [], target: { dailyKcal: 2000 } };
  const week = toDiaryPeriod(diary, '2026-03-04', 7);
  expect(week.days.map(({ kcal }) => kcal)).toEqual([2000, 100]);
  expect([week.logged.length, week.grain, week.leftOut.map(({ kcal }) => kcal)]).toEqual([3, 'day', [100]]);
  expect(toDiaryPeriod(diary, '2026-03-04', 1).days).toHaveLength(1);
  expect(toDiaryPeriod(diary, '2026-12-31', undefined)).toMatchObject({
    range: { from: '2026-03-02', to: '2026-12-31' },
    grain: 'month',
  });
});

test('a plan tells what somebody burns, unless they have set themselves less than that', () => {
  const burnt = (dailyKcal: number, weightKg = 54) => {
    const person = { age: 19, heightCm: 168, weightKg };
    const target = { dailyKcal, goalType: 'MAINTAIN' } as const;
    return toDiaryPeriod({ entries: [], days: [], weightLogs: [], target, person }, '2026-03-04', 7)
      .maintenance;
  };
  expect([1700, 1500, 1300, 800].map((kcal) => burnt(kcal))).toEqual([1700, 1500, null, null]);
  expect(burnt(1400, 50)).toBeNull(); // who weighs too little
});

test('no day is judged by a plan that is less than somebody needs', () => {
  const judgedBy = (dailyKcal: number, weightKg: number) => {
    const person = { age: 19, heightCm: 168, weightKg };
    const diary = { entries: [], days: [], weightLogs: [], target: { dailyKcal }, person };
    return toDiaryPeriod(diary, '2026-03-04', 7).targetKcal;
  };
  expect([judgedBy(1197, 54), judgedBy(800, 54), judgedBy(1300, 46)]).toEqual([1197, 0, 0]);
});

test('eating less than planned is good, but not less than a body needs, nor for whoever should lose no weight', () => {
  const adult: Wisher = { age: 30, heightCm: 170, weightKg: 70 };
  const isGood = (kcals: number[], person = adult) =>
    toDiaryPeriod(
      { entries: [], days: daysOf(...kcals, 300), weightLogs: [], target: { dailyKcal: 1577 }, person },
      '2026-03-04',
      7,
    ).underIsGood;
  expect(isGood([1400, 1100])).toBe(true);
  expect(isGood([1075, 1075])).toBe(false);
  expect(isGood([1400, 1300], { ...adult, age: 14 })).toBe(false);
  expect(isGood([1400, 1300], { ...adult, weightKg: 48 })).toBe(false);
  expect(isGood([1400, 1300], { ...adult, goalWeightKg: 48 })).toBe(false);
});
