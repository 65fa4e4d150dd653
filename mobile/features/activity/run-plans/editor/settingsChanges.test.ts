import { defaultRunPlanSettings } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { expect, it } from 'vitest';
import { beginAnew } from './settingsChanges';

const opened = { ...defaultRunPlanSettings('2026-03-09'), raceDate: '2026-05-30' };

it.each([
  ['a race day that was a slip', opened, { ...opened, raceDate: '2026-03-11' }],
  ['a race before the plan', { ...opened, bRace: '2026-03-08' }, { ...opened, bRace: '2026-03-08' }],
])('keeps the first day and the minutes when %s is corrected', (_what, initial, before) => {
  expect(beginAnew(initial, before, opened, '2026-03-12', { weeklyMinutes: 60 })).toEqual(opened);
});
