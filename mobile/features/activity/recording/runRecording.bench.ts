/*
 * Times what one more position costs a recording that has already been fed four hours of them. It
 * signs a person in, starts a recording and hands over 14,400 positions, one for each second, in a
 * single call. Then it feeds 100 more, one call at a time, and the job returns their mean in
 * milliseconds.
 */
import { gpsProfileForActivityCategory } from '@corvanta/shared/src/activity/recording/gpsProfiles';
import { announceUserChange } from '#/lib/session/userChange';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { endRunRecording, startRunRecording } from './runTracker';
import { feedRun } from './feedRun';

const START = Date.parse('2026-05-01T08:00:00Z');
const HOURS = 4;
const MEASURED = 100;

/** Somebody who runs north along a bending way. */
const at = (second: number) => ({
  coords: {
    latitude: 48 + (second * 3) / 111_195,
    longitude: 11 + Math.sin(second / 300) / 500,
    altitude: 500 + Math.sin(second / 900) * 40,
    accuracy: 5,
    speed: 3,
  },
  timestamp: START + second * 1000,
});

async function timeOfLatePosition(): Promise<number> {
  await announceUserChange({ userId: 'runner', previousUserId: null });
  await startRunRecording(gpsProfileForActivityCategory('running'), { activityId: 'run' }, START);
  const seconds = HOURS * 3600;
  await feedRun(
    Array.from({ length: seconds }, (_none, second) => at(second)),
    'foreground',
  );
  const started = performance.now();
  for (let second = seconds; second < seconds + MEASURED; second += 1)
    await feedRun([at(second)], 'foreground');
  const time = (performance.now() - started) / MEASURED;
  // Clearing comes after the clock is read. A draft left behind would make startRunRecording
  // refuse the next run.
  await endRunRecording();
  return time;
}

export const jobs: BenchJob[] = [
  { name: 'a position in the fourth hour of a run, stored, in ms', atMost: 16, run: timeOfLatePosition },
];
