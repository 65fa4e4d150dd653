import { describe, expect, test } from 'vitest';
import { mondayFirst } from '../utils/weekday.ts';
import { aimAtRace } from './aimAtRace.ts';
import { buildRunPlan } from './buildRunPlan.ts';
import type { RunPlanWeek } from './RunPlan.ts';
import { RUN_PLAN_CATALOG, selectRunGoal } from './runPlanCatalog.ts';
import { decodeRunPlan, encodeRunPlan, runPlanKey } from './runPlanKey.ts';
import { defaultRunPlanSettings, type RunPlanSettings, runPlanEndDate } from './runPlanSettings.ts';
import { isHard, minutesOf, norwegianSteps } from './runSteps.ts';

const DEFAULTS = defaultRunPlanSettings('2025-03-03');
const build = (settings: RunPlanSettings, reviews = []) => buildRunPlan({ settings, reviews });
const days = (...numbers: number[]) => numbers.map(mondayFirst);
const KEY = '1_10k_12_2025-03-03_136_90_40_0_regular';

describe('keys', () => {
  test('say a plan in one line, whatever its generation', () => {
    expect(encodeRunPlan({ settings: DEFAULTS, reviews: [] })).toBe(KEY);
    expect(encodeRunPlan({ settings: { ...DEFAULTS, version: 3 }, reviews: [] })).toBe(
      '3_10k_12_2025-03-03_136_90_40_0_regular_-_7b7d',
    );
    const review = { week: 1, completedMinutes: 85, longestMinutes: 35, easyRpe: 4, pain: false };
    const later = { ...review, week: 3, easyRpe: null, pain: true };
    const settings: RunPlanSettings = {
      ...DEFAULTS,
      version: 3,
      raceDate: runPlanEndDate(DEFAULTS),
      terrain: 'hilly',
      longRunDay: mondayFirst(6),
      fastTrack: true,
    };
    const document = { settings, reviews: [later, review] };
    expect(decodeRunPlan(encodeRunPlan(document))).toEqual({ settings, reviews: [review, later] });
    expect(runPlanKey(document)).toBe(runPlanKey({ settings }));
  });

  test.each([
    ['', 'This plan link is invalid or incomplete.'],
    ['1_10K', 'This plan link is invalid or incomplete.'],
    [`1_${'0'.repeat(1999)}`, 'This plan link is invalid or incomplete.'],
    ['1', 'This plan needs a newer version of Corvanta.'],
    ['4_10k_12', 'This plan needs a newer version of Corvanta.'],
    ['3_10k_12_2025-03-03_136_90_40_0_regular_-_7b7', 'Invalid plan preferences.'],
    ['3_10k_12_2025-03-03_136_90_40_0_regular_-_5b5d', 'Invalid plan preferences.'],
    [`${KEY}_1,85,35,4,2`, 'Invalid check-in.'],
    // Built, these would never end.
    [KEY.replace('_12_', '_999999999_'), 'This plan link is invalid or incomplete.'],
    [KEY.replace('2025-03-03', '2025-02-31'), 'This plan link is invalid or incomplete.'],
    [KEY.replace('10k', 'constructor'), 'This plan link is invalid or incomplete.'],
    [`${KEY}_r2025-05-26`, 'Choose a race on a selected running day in the final week'],
    [KEY.replace('_90_', '_20_'), 'Enter at least 30 recent minutes per week'],
    [KEY.replace('regular', 'new'), 'New runners start with a run/walk foundation'],
  ])('%s is refused', (key, message) => expect(() => decodeRunPlan(key)).toThrow(message));
});

describe.each(Object.keys(RUN_PLAN_CATALOG))('a plan for %s', (goal) => {
  const chosen = selectRunGoal(DEFAULTS, goal);
  const more = chosen.experience === 'new' ? {} : { days: days(0, 1, 3, 5, 6), weeklyMinutes: 150 };
  const variants: RunPlanSettings[] = [
    chosen,
    { ...chosen, ...more, version: 3 },
    { ...chosen, ...more, version: 3, terrain: 'hilly', difficulty: 'challenging', weeks: 52 },
    ...(goal === 'base' ? [] : [{ ...chosen, version: 3 as const, raceDate: lastRunDay(chosen) }]),
  ];

  test('is one that a coach would sign', () => {
    for (const settings of variants) {
      const { weeks } = build(settings);
      const runs = weeks.flatMap((week) => week.runs);
      expect(weeks).toHaveLength(settings.weeks);
      expect(new Set(runs.map(({ id }) => id)).size).toBe(runs.length);
      expect(weeks.map(hardDaysThatTouch).flat()).toEqual([]);
      expect(runs.filter((run) => Math.abs(minutesOf(run.steps) - run.minutes) > 1)).toEqual([]);
      // Growth is judged over weeks without rest, taper or race.
      const full = weeks.filter(
        ({ phase, runs: all }) =>
          !['Recovery', 'Taper'].includes(phase) && all.every(({ kind }) => kind !== 'event'),
      );
      const steps = full.slice(1).map((week, place) => week.minutes / (full[place]?.minutes ?? 1));
      expect(Math.max(...steps)).toBeLessThan(chosen.experience === 'new' ? 1.45 : 1.17);
    }
  });
});

function lastRunDay(settings: RunPlanSettings): string {
  const week = build({ ...settings, version: 2 }).weeks.at(-1);
  return week?.runs.at(-1)?.date ?? '';
}

function hardDaysThatTouch({ runs }: RunPlanWeek) {
  const hard = runs
    .filter((run) => run.steps.some(isHard) || run.kind === 'long')
    .map(({ day }) => day as number);
  return hard.filter((day, place) => place > 0 && day - (hard[place - 1] ?? -9) < 2);
}

test('another goal takes its own days and drops the old race', () => {
  const settings = { ...DEFAULTS, raceDate: '2025-05-25', fastTrack: true };
  expect(selectRunGoal(settings, 'first-parkrun')).toEqual({
    ...DEFAULTS,
    version: 2,
    goal: 'first-parkrun',
    weeks: 9,
    days: days(1, 3, 5),
    longRunDay: 5,
    experience: 'new',
    weeklyMinutes: 0,
    longestMinutes: 0,
  });
  expect(selectRunGoal({ ...DEFAULTS, distanceKm: 30 }, 'custom-distance').distanceKm).toBe(30);
});

test('who reports pain gets an easier week without hard runs', () => {
  const settings = { ...DEFAULTS, days: days(0, 2, 4, 6) };
  const review = { week: 4, completedMinutes: 60, longestMinutes: 30, easyRpe: 8, pain: true };
  const [before, after] = [
    buildRunPlan({ settings, reviews: [] }),
    buildRunPlan({ settings, reviews: [review] }),
  ];
  expect(after.weeks[5]?.minutes).toBeLessThan((before.weeks[5]?.minutes ?? 0) * 0.85);
  expect(after.weeks[5]?.easyPercent).toBe(100);
});

test('the Norwegian session lasts forty minutes', () => {
  expect(norwegianSteps()).toHaveLength(9);
  expect(minutesOf(norwegianSteps())).toBe(40);
  expect(
    norwegianSteps(150).some(({ effort, heartRatePercent }) => effort === 'fast' && heartRatePercent),
  ).toBe(false);
});

test('a plan that is led to a race ends in its week and runs on its day', () => {
  const settings = aimAtRace({ ...DEFAULTS, goal: 'half' }, '2025-05-10'); // a Saturday
  expect(settings).toMatchObject({ weeks: 10, days: days(1, 3, 5, 6) });
  expect(
    build(settings)
      .weeks.at(-1)
      ?.runs.find(({ kind }) => kind === 'event')?.date,
  ).toBe('2025-05-10');
});
