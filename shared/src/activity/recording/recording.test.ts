import { describe, expect, test } from 'vitest';
import type { LngLat } from '../geo/geoJson.ts';
import type { LocationSample } from '../geo/LocationSample.ts';
import { decodePolyline } from '../geo/polyline.ts';
import { applyElevationSample } from './applyElevationSample.ts';
import { applyLocationSamplesToDraft } from './applyLocationSamples.ts';
import { gpsProfileForActivityCategory } from './gpsProfiles.ts';
import {
  createRunTrackingDraft,
  elapsedSecondsForDraft,
  finishRunTrackingDraft,
  pauseRunTrackingDraft,
  resumeRunTrackingDraft,
} from './runDraft.ts';
import { toRecordedRun } from './toRecordedRun.ts';

const START = 1_700_000_000_000;
const METRE = 1 / 111_195;

/** So many metres north of the start, so many seconds after it. */
const at = (
  metres: number,
  seconds: number,
  more: Partial<LocationSample['coords']> = {},
): LocationSample => ({
  coords: { latitude: metres * METRE, longitude: 0, accuracy: 5, ...more },
  timestamp: START + seconds * 1000,
});

const start = (category = 'running') =>
  createRunTrackingDraft({
    id: 'run',
    units: 'metric',
    startedAtMs: START,
    gps: gpsProfileForActivityCategory(category),
  });
const apply = (draft: ReturnType<typeof start>, ...samples: LocationSample[]) =>
  applyLocationSamplesToDraft(draft, samples).draft;

describe('a run', () => {
  test('counts distance and time, whatever the order in which positions come', () => {
    const draft = apply(start(), at(60, 20), at(0, 0), at(30, 10));
    expect(draft.distanceM).toBeCloseTo(60, 0);
    expect(draft.movingMs).toBe(20_000);
    expect(draft.segments).toHaveLength(1);
    expect(draft.routeTrack.map(({ breakBefore }) => breakBefore)).toEqual([true, false, false]);
  });

  test.each([
    ['too vague', at(5, 12, { accuracy: 80 })],
    ['of the same moment', at(5, 10)],
    ['out of reach', at(800, 20)],
    ['nowhere', at(Number.NaN, 12)],
    ['from before the start', at(0, -300)],
  ])('a position %s changes nothing', (_why, sample) => {
    const draft = apply(start(), at(0, 0), at(30, 10));
    expect(applyLocationSamplesToDraft(draft, [sample])).toEqual({ draft, accepted: false });
  });

  test('a pause counts neither the way nor the time, also for positions that arrive late', () => {
    let draft = apply(start(), at(0, 0), at(30, 10));
    draft = pauseRunTrackingDraft(draft, START + 12_000);
    expect(apply(draft, at(60, 20))).toBe(draft);
    draft = resumeRunTrackingDraft(draft, START + 72_000);
    draft = apply(draft, at(200, 50), at(500, 73), at(530, 83));
    expect(draft.distanceM).toBeCloseTo(60, 0);
    expect(draft.segments.map((line) => line.length)).toEqual([2, 2]);
    expect(elapsedSecondsForDraft(draft, START + 100_000)).toBe(40);
    const done = finishRunTrackingDraft(draft, START + 100_000);
    expect(finishRunTrackingDraft(done, START + 500_000).finishedAtMs).toBe(START + 100_000);
    expect(elapsedSecondsForDraft(done, START + 999_000)).toBe(40);
  });

  test('one position after a tunnel may end several splits, each in its own time', () => {
    const draft = apply(start(), at(0, 0), at(900, 270), at(2100, 630));
    expect(draft.splits.map(({ index, seconds }) => [index, Math.round(seconds)])).toEqual([
      [1, 300],
      [2, 300],
    ]);
    expect(draft.splits[0]?.paceSecPerKm).toBeCloseTo(300, 0);
  });

  test('after a gap the way tells whether somebody waited at a light or ran through a tunnel', () => {
    const draft = apply(start(), at(0, 0), at(30, 10), at(34, 60, { speed: 3 }));
    expect(draft.movingMs).toBe(10_000);
    expect(apply(draft, at(634, 260, { speed: 3 })).movingMs).toBe(210_000);
  });

  test('somebody who stands gains neither distance nor moving time, and goes on at the first step', () => {
    let draft = apply(start(), at(0, 0), at(30, 10));
    draft = apply(
      draft,
      ...Array.from({ length: 20 }, (_value, second) => at(30 + (second % 2), 11 + second, { speed: 0.1 })),
    );
    expect(draft.autoPaused).toBe(true);
    expect(draft.distanceM).toBeLessThan(42);
    expect(draft.movingMs).toBeLessThan(20_000);
    expect(apply(draft, at(45, 36, { speed: 3 })).autoPaused).toBe(false);
  });

  test('whoever pushes the bike uphill gets kilometres, and whoever sits in a café none', () => {
    const seconds = Array.from({ length: 600 }, (_value, second) => second);
    const pushed = apply(start('cycling'), ...seconds.map((second) => at(second, second, { speed: 1 })));
    expect(pushed.autoPaused).toBe(true);
    expect(pushed.distanceM).toBeGreaterThan(570);
    const sat = seconds.map((second) => at(12 * Math.sin(second / 40), second, { speed: 0.2 }));
    expect(apply(start('cycling'), ...sat).distanceM).toBeLessThan(10);
  });

  test('where the signal stays weak, vague positions count once they are further apart than they are vague', () => {
    const seconds = Array.from({ length: 600 }, (_value, second) => second);
    const weak = seconds.map((second) => at(3 * second, second, { accuracy: 60, speed: 3 }));
    const draft = apply(start(), ...weak);
    expect(draft.distanceM).toBeGreaterThan(1600);
    expect(draft.distanceM).toBeLessThan(1800);
    expect(apply(start(), ...weak.slice(0, 29)).lastAccepted).toBeNull();
    // The first exact position only tells better where the person began.
    expect(apply(start(), at(50, 31, { accuracy: 60 }), at(0, 33)).distanceM).toBe(0);
  });
});

test('a climb counts once it is sure, and going down never does', () => {
  let state = { smoothAltM: null as number | null, anchorAltM: null as number | null };
  let gain = 0;
  const walk = (heights: readonly number[]) => {
    for (const height of heights) {
      const next = applyElevationSample(state, height, 5);
      state = next.state;
      gain += next.gainDeltaM;
    }
  };
  const slope = (from: number, to: number) =>
    Array.from({ length: 41 }, (_value, place) => from + ((to - from) * place) / 40);
  walk([...slope(100, 80), ...slope(80, 100), ...Array.from({ length: 20 }, () => 100)]);
  expect(gain).toBeGreaterThan(16);
  expect(gain).toBeLessThanOrEqual(20);
  expect(applyElevationSample(state, 900, 50)).toEqual({ state, gainDeltaM: 0 });
});

describe('a finished run', () => {
  const noon = new Date(2026, 4, 1, 9).getTime();
  const run = { ...start(), startTs: noon, startedAt: new Date(noon).toISOString(), activityId: 'run' };

  test('is named after its time of day unless somebody names it, and has no line without two places', () => {
    const kept = toRecordedRun({ ...run, title: '  ' }, noon + 60_000);
    expect(kept).toMatchObject({
      id: `recorder-${noon}`,
      title: 'Morning Run',
      polyline: '',
      durationSec: 60,
    });
    expect(Object.keys(kept)).not.toContain('media');
    expect(toRecordedRun({ ...run, title: ' Along the river ' }, noon).title).toBe('Along the river');
  });

  test('keeps a line of a thousand places at most, and its photos to be sent', () => {
    const way = Array.from({ length: 5000 }, (_value, step): LngLat => [Math.sin(step) / 100, step / 10_000]);
    const media = [{ fileName: 'one.jpg' }];
    const kept = toRecordedRun({ ...run, segments: [way], media }, noon);
    expect(decodePolyline(kept.polyline)).toHaveLength(1000);
    expect(kept).toMatchObject({ media, mediaSyncState: 'pending' });
  });
});
