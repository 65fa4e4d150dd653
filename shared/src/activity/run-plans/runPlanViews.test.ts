import { expect, test } from 'vitest';
import { inEnglish, phrase, phraseFromData } from '../../localization/phrase.ts';
import { mondayFirst } from '../../utils/weekday.ts';
import { buildRunPlan } from './buildRunPlan.ts';
import type { RunSession, RunStep } from './RunPlan.ts';
import { runDistanceLabel, runMinutesLabel, runPaceLabel, runRoutePrompt } from './runPlanLabels.ts';
import { defaultRunPlanSettings } from './runPlanSettings.ts';
import {
  nextPlannedRun,
  runPlanOverview,
  runPlanWeekDays,
  runPlanWeekIndexForDate,
  runPlanWeekTabs,
} from './runPlanViews.ts';
import { runSessionBlueprint } from './runSessionBlueprint.ts';

const step = (label: string, minutes: number, more: Partial<RunStep> = {}): RunStep => ({
  label: phraseFromData(label),
  minutes,
  effort: 'easy',
  ...more,
});
const session = (steps: RunStep[], more: Partial<RunSession> = {}): RunSession => ({
  id: 's',
  date: '2026-01-05',
  day: mondayFirst(0),
  kind: 'intervals',
  title: phrase('Run'),
  minutes: 30,
  estimatedKm: 5,
  steps,
  why: phrase('For the legs.'),
  ...more,
});

test('a run and walk session begins and ends with walking', () => {
  const walks = ['Walk', 'Jog', 'Walk', 'Jog', 'Walk'].map((label) => step(label, 2));
  expect(runSessionBlueprint(session(walks, { kind: 'run-walk' }))).toMatchObject({
    rounds: 2,
    workSeconds: 120,
    warmupSeconds: 120,
    cooldownSeconds: 120,
    totalRecoverySeconds: 120,
    workLabel: phrase('Jog'),
    recoveryLabel: phrase('walk'),
  });
});

test('even running and races have no intervals, and lengths that differ have no common one', () => {
  expect(runSessionBlueprint(session([step('Easy', 30)]))).toBeNull();
  expect(runSessionBlueprint(session([step('Race', 30, { effort: 'race' })], { kind: 'event' }))).toBeNull();
  const fast = (minutes: number) => step('Fast', minutes, { effort: 'fast' });
  const blueprint = runSessionBlueprint(session([fast(4), step('Rest', 0.004), fast(3.5), step('Easy', 5)]));
  expect(blueprint).toMatchObject({
    rounds: 2,
    workSeconds: null,
    recoverySeconds: null,
    cooldownSeconds: 300,
  });
});

test('a plan by weeks and days', () => {
  const settings = defaultRunPlanSettings('2026-01-05');
  const plan = buildRunPlan({ settings, reviews: [] });
  const [first] = plan.weeks[0]?.runs ?? [];
  const done = new Set([first?.id ?? '']);
  expect(runPlanWeekTabs(plan, done)[0]).toMatchObject({ runs: 3, completedRuns: 1 });
  expect(runPlanOverview(plan, settings)).toMatchObject({
    totalRuns: 36,
    runsPerWeek: 3,
    endDate: '2026-03-29',
  });
  expect(runPlanWeekDays(plan, settings, 0).map(({ runs }) => runs.length)).toEqual([0, 1, 0, 1, 0, 0, 1]);
  expect(nextPlannedRun(plan, '2026-01-05', done)?.date).toBe('2026-01-08');
  expect(nextPlannedRun(plan, '2026-06-01')).toBeNull();
  expect(
    ['2025-01-01', '2026-01-12', '2027-01-01'].map((date) => runPlanWeekIndexForDate(settings, date)),
  ).toEqual([0, 1, 11]);
});

test('texts', () => {
  expect([59.6, -3, 95].map((minutes) => inEnglish(runMinutesLabel(minutes)))).toEqual([
    '1 h',
    '0 min',
    '1 h 35 min',
  ]);
  expect(inEnglish(runDistanceLabel(5, 'imperial', 'easy'))).toBe('~3.1 mi');
  expect(inEnglish(runDistanceLabel(10, 'metric', 'event'))).toBe('10.0 km');
  const paced = step('Run', 5, { paceSecondsPerKm: { min: 330, max: 360 } });
  const pace = runPaceLabel(paced, 'imperial');
  expect(pace && inEnglish(pace)).toBe('Suggested 8:51–9:39 /mi');
  expect(runRoutePrompt(session([]), 0.2)).toMatch(/^An approximately 0.2 km running loop near me for run\./);
  expect(() => runRoutePrompt(session([]), 100.1)).toThrow('between 0.2 and 100 km');
});
