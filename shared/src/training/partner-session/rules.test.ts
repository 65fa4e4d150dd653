/*
 * Checks the rules of a partner session that need no network: how a value is written, what counts
 * as lifted, when a session detaches or everybody is away, which sheet is laid out, and how
 * made-up partners type. Plain inputs go in and results are compared directly, mostly as tables.
 */
import { expect, test } from 'vitest';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { setOf } from '../workout/testing/setOf.ts';
import { computeCompletedSetVolumeKg } from './completedVolume.ts';
import { buildSteps, demoValue, simulateTyping, typingDurationMs } from './demoScript.ts';
import { formatPartnerValue } from './partnerValue.ts';
import type { PartnerStatus } from './SessionPartner.ts';
import {
  areAllTrainingPeersAway,
  resolvePartnerSheetLayout,
  shouldDetachAfterDeparture,
} from './sessionRules.ts';

// Apart from times and distances, values are converted first and then rounded: 100 kg is about
// 220.46 lb and reads 220, while 7.5 goes up to 8. 3725 seconds are 1 hour, 2 minutes and 5
// seconds.
test.each([
  ['REST', 'metric', 90, '1:30'],
  ['HOLD_DURATION', 'metric', 3725, '1:02:05'],
  ['DURATION', 'metric', 0, '0:00'],
  ['RPE', 'metric', 7.5, '8'],
  ['WEIGHT', 'metric', 62.5, '63 kg'],
  ['WEIGHT', 'imperial', 100, '220 lb'],
  ['DISTANCE', 'metric', 0.4, '0.4 km'],
] as const)('a partner’s %s in %s units: %f reads %s', (code, system, value, shown) => {
  const { text, unit } = formatPartnerValue(code, system, value);
  expect(unit ? `${text} ${unit}` : text).toBe(shown);
});

// The third set gives 50 × 4 = 200, so the two without a rep count add 100 together. The 500 × 4
// isn't done and adds nothing. Weight per side doubles the sum.
test('only sets that are done lift anything', () => {
  const done = { setCompleted: true };
  const exerciseData = [
    setOf({ WEIGHT: 100 }, {}, done),
    setOf({ WEIGHT: 100, REPS: '' }, {}, done),
    setOf({ WEIGHT: 50, REPS: 4 }, {}, done),
    setOf({ WEIGHT: 500, REPS: 4 }),
  ];
  const entry: WorkoutDataEntry = { exerciseCode: 'ROW', exerciseData };
  expect(computeCompletedSetVolumeKg([entry])).toBe(300);
  expect(computeCompletedSetVolumeKg([{ ...entry, isWeightPerSide: true }])).toBe(600);
});

// An empty list is neither detached nor away, although "all have left" would hold for it. One
// active partner is enough to keep the others from counting as away.
test.each<[PartnerStatus[], detaches: boolean, isAway: boolean]>([
  [[], false, false],
  [['left', 'left'], true, false],
  [['left', 'away'], false, true],
  [['away', 'completed'], false, true],
  [['left', 'completed'], false, false],
  [['away', 'active'], false, false],
])('with partners who are %j', (statuses, detaches, isAway) => {
  expect([shouldDetachAfterDeparture(statuses), areAllTrainingPeersAway(statuses)]).toEqual([
    detaches,
    isAway,
  ]);
});

test.each([
  [{}, 'both'],
  [{ role: 'creator', activePartnerCount: 1 }, 'host'],
  [{ role: 'creator' }, 'both'],
  [{ role: 'joiner', activePartnerCount: 1 }, 'join'],
  [{ joinIntent: true }, 'join'],
  [{ hasActiveWorkout: false }, 'join'],
] as const)('the sheet for %j shows "%s"', (situation, layout) => {
  // Each row names only what differs from this usual situation.
  const usual = { hasActiveWorkout: true, joinIntent: false, role: null, activePartnerCount: 0 };
  expect(resolvePartnerSheetLayout({ ...usual, ...situation })).toBe(layout);
});

test('made-up partners type a dozen cells like people, and run no thousand kilometres', () => {
  const exerciseData = [1, 2, 3].map(() => setOf({}, { WEIGHT: 62, REPS: '8-12', RPE: 8, DISTANCE: null }));
  const steps = buildSteps([
    { exerciseCode: 'CARRY', exerciseData },
    { exerciseCode: 'ROW', exerciseData },
  ]);
  // Two exercises with three sets of four measurements offer 24 cells, and the script takes 12 of
  // them.
  expect(steps).toHaveLength(12);
  const values = steps.slice(0, 3).map((step) => [demoValue(step, 'first'), demoValue(step, 'second')]);
  expect(values).toEqual([
    [65, 55],
    [10, 9],
    [1, 1],
  ]);
  // Always a wrong digit first.
  const frames = simulateTyping('65', { random: () => 0.1 });
  // The fixed random number makes the run repeatable: each of the two digits takes three frames, a
  // wrong one, its removal and the right one.
  expect(frames.map(({ text }) => text)).toEqual(['1', '', '6', '61', '6', '65']);
  // The first frame is compared with 0, so it can't come at once.
  expect(frames.every(({ atMs }, at) => atMs > (frames[at - 1]?.atMs ?? 0))).toBe(true);
  expect(typingDurationMs([])).toBe(0);
});
