import { expect, test } from 'vitest';
import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import { inEnglish } from '../../localization/phrase.ts';
import { noMacros } from '../../food/nutrition/diary/entryMacros.ts';
import { buildEatingWindow, openStretches } from './eatingWindow.ts';
import { pickNextProgram, toProgramFacts } from './nextProgram.ts';
import { todayEnergyLine } from './todayEnergyLine.ts';
import { todayFood } from './todayFood.ts';
import { loggedSeconds, recordedDistance, workoutsOfDay } from './workoutsOfDay.ts';

const at = (hour: number) => new Date(2026, 0, 5, hour);

test.each([
  [8, 16, 12, { phase: 'eating', countdown: '4h 0m', progress: 0.5, flipsAtMinute: 960 }],
  [8, 16, 20, { phase: 'fasting', countdown: '12h 0m', progress: 0.25, flipsAtMinute: 480 }],
  [20, 4, 23, { phase: 'eating', progress: 0.375 }],
  [9, 9, 15, { phase: 'eating', progress: 0 }],
])('a window from %i to %i at %i o’clock', (start, end, hour, expected) => {
  expect(buildEatingWindow(60 * start, 60 * end, at(hour))).toMatchObject(expected);
});

test('a window over midnight is open twice in a day', () => {
  expect(openStretches({ startMinute: 1080, endMinute: 360 })).toEqual([
    { from: 0, to: 0.25 },
    { from: 0.75, to: 1 },
  ]);
});

test.each([
  [0, 0, true, null, null],
  [300, 0, true, '300 kcal so far', null],
  [0, 2000, true, '2,000 kcal to go', 0],
  [2000, 2000, true, '0 kcal left', 1],
  [2150, 2000, true, '150 kcal over', 1],
  [0, 2000, false, '0 of 2,000 kcal', 0],
])('%i eaten of %i', (eaten, goal, isToday, line, progress) => {
  const told = todayEnergyLine({ eaten, goal, unit: 'kcal', isToday });
  expect([told.energyLine && inEnglish(told.energyLine), told.progress]).toEqual([line, progress]);
});

const girl = { age: 15, heightCm: 165, weightKg: 52 };
test.each([
  [1500, null, '280 kcal over'],
  [1500, { age: 35, heightCm: 165, weightKg: 62 }, '280 kcal over'],
  [800, null, '1,780 kcal so far'],
  [1500, girl, '1,780 kcal so far'],
])('1,780 eaten with a target of %i by %o', (dailyKcal, person, line) => {
  const totals = { ...noMacros(), kcal: 1780 };
  const { energyLine } = todayFood({
    totals,
    target: { dailyKcal },
    person,
    isToday: true,
    now: at(20),
    unit: 'kcal',
  });
  expect(energyLine && inEnglish(energyLine)).toBe(line);
});

test('the program that goes on is one with a workout ahead and no break', () => {
  const ahead = { remainingWorkouts: 3, nextWorkout: { workoutTitle: ' Pull ', dayNumber: 4 } };
  const paused = { periods: [{ timeOffId: 'holiday', startDate: '2020-01-01' }] };
  const next = pickNextProgram([
    { workoutProgramId: 'ended', remainingWorkouts: 2 },
    { workoutProgramId: 'paused', ...ahead, programTimeOff: paused },
    { workoutProgramId: 'on', ...ahead, totalWorkoutsCompleted: 1 },
  ]);
  expect(next && toProgramFacts(next)).toMatchObject({
    programId: 'on',
    nextWorkoutTitle: 'Pull',
    total: 4,
    percent: 25,
  });
});

test('a workout belongs to the day in which it ended, also when the clocks change', () => {
  const log = (ended: Date, more = {}) => ({
    workoutType: 'Log' as const,
    workoutLogEndedAt: ended.toISOString(),
    ...more,
  });
  const [first, last, next] = [
    log(new Date(2026, 2, 29), { workoutLogStartedAt: new Date(2026, 2, 28, 23).toISOString() }),
    log(new Date(2026, 2, 29, 23, 59), { workoutLogDuration: 60 }),
    log(new Date(2026, 2, 30)),
  ];
  const found = workoutsOfDay([first, last, next], '2026-03-29');
  expect(found).toEqual([last, first]);
  expect(loggedSeconds(found)).toBe(3660);
});

test('the walks of a day count together, however late they began', () => {
  const walk = (start: Date, distanceMeters: number | null) =>
    ({ startedAt: start.toISOString(), distanceMeters }) as FitnessActivity;
  const walks = [
    walk(new Date(2026, 0, 4, 23, 59), 900),
    walk(at(8), 1500),
    walk(at(12), null),
    walk(at(23), 800),
  ];
  expect(recordedDistance(walks, '2026-01-05')).toBe(2300);
});
