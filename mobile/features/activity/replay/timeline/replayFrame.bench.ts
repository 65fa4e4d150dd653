import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { BenchJob } from '../../../../../scripts/benchJob.ts';
import { buildReplayTimeline } from './buildReplayTimeline';
import { overviewOf } from './camera';
import { REPLAY_MS, toReplayFrame } from './replayFrame';

const POINTS = 5000;
const FRAMES = 600;
const SCREEN = { width: 390, height: 844 };
const PADDING = { top: 120, right: 56, bottom: 320, left: 56 };

/** A long ride with many bends. */
const activity = {
  routePolyline: encodePolyline(
    Array.from({ length: POINTS }, (_none, place) => ({
      lat: 48 + place / 10_000,
      lng: 11 + Math.sin(place / 40) / 50,
    })),
  ),
  startedAt: '2026-03-10T10:00:00Z',
  endedAt: '2026-03-10T14:00:00Z',
  durationSeconds: 14_400,
  distanceMeters: 90_000,
  splits: Array.from({ length: 90 }, (_none, place) => ({
    index: place + 1,
    distanceMeters: 1000,
    seconds: 160,
    paceSecondsPerKm: 160,
  })),
};

async function timeOfFrame(): Promise<number> {
  const timeline = buildReplayTimeline(activity, true);
  if (!timeline) throw new Error('The ride has a line.');
  const overview = overviewOf({ sw: [10.98, 48], ne: [11.02, 48.5] }, SCREEN, PADDING);
  const started = performance.now();
  for (let frame = 0; frame < FRAMES; frame += 1)
    toReplayFrame(timeline, overview, (frame * REPLAY_MS) / FRAMES);
  return (performance.now() - started) / FRAMES;
}

export const jobs: BenchJob[] = [
  { name: 'a frame of a replay along 5,000 points, in ms', atMost: 2, run: timeOfFrame },
];
