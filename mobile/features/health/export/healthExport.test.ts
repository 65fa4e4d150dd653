import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import { beforeEach, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';

const DAY_MS = 86_400_000;

const ended = (daysAgo: number, externalId = 'studio:yoga'): FitnessActivityUpsertRequest => ({
  activityType: 'YOGA',
  source: 'MANUAL',
  startedAt: new Date(Date.now() - daysAgo * DAY_MS - 60_000).toISOString(),
  endedAt: new Date(Date.now() - daysAgo * DAY_MS).toISOString(),
  durationSeconds: 60,
  externalId,
  showInFeed: true,
});

beforeEach(wipeDevice);

/** A start of the app with a health platform that answers so. */
async function open(answer = true) {
  vi.resetModules();
  const { exportActivityToHealth, healthExport } = await import('./healthExport');
  const write = vi.fn<() => Promise<boolean>>().mockResolvedValue(answer);
  healthExport.fill({ writeActivityToHealth: write });
  return { exportActivity: exportActivityToHealth, write };
}

test('an activity is written once, also by the next start', async () => {
  const first = await open();
  const activity = ended(6);
  expect(await Promise.all([first.exportActivity(activity), first.exportActivity(activity)])).toEqual([
    true,
    false, // the other one is writing it
  ]);
  expect(first.write).toHaveBeenCalledTimes(1);
  const second = await open();
  expect(await second.exportActivity(activity)).toBe(true);
  expect(second.write).not.toHaveBeenCalled();
});

test('of two that are written at the same moment, neither is forgotten', async () => {
  const first = await open();
  const activities = [ended(1, 'dance:a'), ended(1, 'dance:b')];
  await Promise.all(activities.map(first.exportActivity));
  const second = await open();
  expect(await Promise.all(activities.map(second.exportActivity))).toEqual([true, true]);
  expect(second.write).not.toHaveBeenCalled();
});

test.each([
  ['ended eight days ago', ended(8)],
  ['came from another app', { ...ended(1), source: 'STRAVA' as const }],
  ['never ended', { ...ended(1), endedAt: '' }],
])('what %s stays out', async (_name, activity) => {
  const { exportActivity, write } = await open();
  expect(await exportActivity(activity)).toBe(false);
  expect(write).not.toHaveBeenCalled();
});

test('a refusal is tried again, and damaged notes count as none', async () => {
  device.plain.set('cv-health-exported-activities', '{"broken"');
  const refused = await open(false);
  expect(await refused.exportActivity(ended(1))).toBe(false);
  const taken = await open();
  expect(await taken.exportActivity(ended(1))).toBe(true);
  expect(device.plain.get('cv-health-exported-activities')).toBe('["studio:yoga"]');
});
