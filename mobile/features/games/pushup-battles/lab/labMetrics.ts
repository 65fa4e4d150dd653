import type { HeadFeed } from '@corvanta/shared/src/games/pushups/headFeed';
import { HeadRange } from '@corvanta/shared/src/games/pushups/HeadRange';
import { pushHeadReading } from '@corvanta/shared/src/games/pushups/headFeed';
import { PushupRepCounter } from '@corvanta/shared/src/games/pushups/PushupRepCounter';
import {
  type PushupSensorFrame,
  techniqueProximity,
  type TrackingTechniqueId,
} from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { mean } from '@corvanta/shared/src/utils/mean';

export interface LabFrame {
  ts: number;
  proximity: number | null;
  travel: number;
}

type Reading = Pick<LabFrame, 'ts' | 'proximity'>;

/** One technique beside the others, with a counter of its own. */
export interface TechniqueTrack {
  id: TrackingTechniqueId;
  counter: PushupRepCounter;
  range: HeadRange;
  headFeed: HeadFeed;
  live: boolean;
  travel: number;
  frames: LabFrame[];
  still: Reading[];
  reps: Reading[];
  repCount: number;
}

export interface TechniqueSummary {
  /** Noise of one reading, in percent. */
  jitter: number | null;
  range: number | null;
  lost: number;
  reps: number;
  precision: number | null;
  score: number | null;
}

export type Capture = 'still' | 'reps' | null;

export const LAB_WINDOW_MS = 8000;

export const createTrack = (id: TrackingTechniqueId): TechniqueTrack => ({
  id,
  counter: new PushupRepCounter(),
  range: new HeadRange(),
  headFeed: [0],
  live: false,
  travel: 0,
  frames: [],
  still: [],
  reps: [],
  repCount: 0,
});

/** What one frame is to one technique. */
export function takeLabFrame(track: TechniqueTrack, frame: PushupSensorFrame, capture: Capture) {
  const { ts } = frame;
  const proximity = techniqueProximity(frame, track.id);
  const { phase, travel, repCompleted } =
    proximity === null ? track.counter.markLost(ts) : track.counter.sample(proximity, ts);
  track.headFeed = pushHeadReading(track.headFeed, track.range.sample(ts, proximity));
  track.live = proximity !== null && (phase === 'up' || phase === 'down');
  if (proximity !== null) track.travel = travel;
  track.frames = [
    ...track.frames.filter((earlier) => earlier.ts >= ts - LAB_WINDOW_MS),
    { ts, proximity, travel: track.travel },
  ];
  if (capture === 'still') track.still.push({ ts, proximity });
  if (capture === 'reps') {
    track.reps.push({ ts, proximity });
    if (repCompleted) track.repCount += 1;
  }
}

export const rateHz = (frames: readonly Reading[], windowMs: number, nowTs: number) =>
  frames.filter(({ ts, proximity }) => ts >= nowTs - windowMs && proximity !== null).length /
  (windowMs / 1000);

export const lostShare = (frames: readonly Reading[]) =>
  frames.length === 0 ? 1 : frames.filter(({ proximity }) => proximity === null).length / frames.length;

/** Grows with the distance of the face. */
const distancesOf = (frames: readonly Reading[]) =>
  frames.flatMap(({ proximity }) => (proximity !== null && proximity > 0 ? [1 / proximity] : []));

/** From the differences of neighbours, so that slow movements don't count. */
export function jitterPercent(frames: readonly Reading[]): number | null {
  const values = distancesOf(frames);
  if (values.length < 8) return null;
  const steps = values.slice(1).map((value, index) => value - (values[index] ?? value));
  const middle = mean(steps);
  const deviation = Math.sqrt(mean(steps.map((step) => (step - middle) ** 2)));
  return (deviation / Math.SQRT2 / mean(values)) * 100;
}

export function rangeRatio(frames: readonly Reading[]): number | null {
  const sorted = distancesOf(frames).sort((a, b) => a - b);
  const count = sorted.length;
  if (count < 10) return null;
  const low = sorted[Math.floor(0.05 * count)] ?? 0;
  const high = sorted[Math.min(count - 1, Math.floor(0.95 * count))] ?? 0;
  return low > 0 ? high / low : null;
}

/** How many widths of the noise a push-up spans. */
export const precisionScore = (range: number | null, jitter: number | null) =>
  range === null || jitter === null || jitter <= 0 ? null : ((range - 1) * 100) / jitter;

export function summarize({
  still,
  reps,
  repCount,
}: Pick<TechniqueTrack, 'still' | 'reps' | 'repCount'>): TechniqueSummary {
  const jitter = jitterPercent(still);
  const range = rangeRatio(reps);
  const lost = lostShare(reps);
  const precision = precisionScore(range, jitter);
  return {
    jitter,
    range,
    lost,
    reps: repCount,
    precision,
    score: precision === null ? null : precision * (1 - lost),
  };
}
