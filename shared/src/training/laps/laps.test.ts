import { expect, test } from 'vitest';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { formatCourseDistance } from './courses.ts';
import { LapCommandMatcher } from './LapCommandMatcher.ts';
import { averageLapMs, bestLapNumber, formatClock, type Lap, recordLap } from './laps.ts';
import { buildLapSetWrites, calcPacePer100Sec, logLaps } from './lapSets.ts';

test('laps follow each other without a gap', () => {
  const first = recordLap([], 1000, 31_000);
  const both = recordLap(first, 1000, 62_500);
  expect(both).toEqual([
    { number: 1, splitMs: 30_000, totalMs: 30_000 },
    { number: 2, splitMs: 31_500, totalMs: 61_500 },
  ]);
  expect(averageLapMs(both)).toBe(30_750);
  expect([averageLapMs([]), bestLapNumber([])]).toEqual([null, null]);
});

test('of equally fast laps the first is the best', () => {
  const laps = [30, 28, 28].reduce<Lap[]>(
    (done, seconds) => recordLap(done, 0, (done.at(-1)?.totalMs ?? 0) + seconds * 1000),
    [],
  );
  expect(bestLapNumber(laps)).toBe(2);
});

test.each([
  [65_432, true, '1:05.4'],
  [65_432, false, '1:05'],
  [3_723_000, true, '1:02:03'],
  [-5, true, '0:00.0'],
])('%i ms reads as a clock', (ms, showTenths, text) => {
  expect(formatClock(ms, showTenths)).toBe(text);
});

test('each spoken command takes one lap, and two are never closer than two seconds', () => {
  const matcher = new LapCommandMatcher();
  expect([
    matcher.process('lap', 0, false),
    matcher.process('lap lap', 500, false),
    matcher.process('lap lap', 700, true),
    matcher.process('Lap', 2500, false),
    matcher.process('lap, the timer must settle', 5000, false),
  ]).toEqual([true, false, false, true, false]);
  expect(new LapCommandMatcher().process('Vuelta', 0, true)).toBe(true);
});

test('a lap becomes a set in stored units', () => {
  const [write] = buildLapSetWrites([{ seconds: 30.4, meters: 25 }], ['LAPS', 'SPEED']);
  expect(write?.measurements).toEqual([
    { code: 'LAPS', value: 1 },
    { code: 'DURATION', value: 30 },
    { code: 'DISTANCE', value: 0.025 },
    { code: 'SPEED', value: 2.96 },
  ]);
  expect(calcPacePer100Sec(30, 25)).toBe(120);
});

test('laps fill the open sets from the chosen one on, add more, and write no column that is off', () => {
  const set = (setNumber: number) => ({
    setNumber,
    setCompleted: false,
    setMeasurements: ['LAPS', 'DURATION'].map((measurementCode) => ({ measurementCode })),
  });
  const entry: WorkoutDataEntry = { exerciseCode: 'SWIMMING', exerciseData: [set(1), set(2)] };
  const { exerciseData = [] } = logLaps(entry, 2, [{ seconds: 30, meters: 25 }, { seconds: 32 }]);
  expect(
    exerciseData?.map(({ setCompleted, setMeasurements }) => [
      setCompleted,
      setMeasurements?.map(({ measurementCode, measurementValue }) => [
        measurementCode,
        measurementValue ?? null,
      ]),
    ]),
  ).toEqual([
    [
      false,
      [
        ['LAPS', null],
        ['DURATION', null],
      ],
    ],
    [
      true,
      [
        ['LAPS', 1],
        ['DURATION', 30],
      ],
    ],
    [
      true,
      [
        ['LAPS', 1],
        ['DURATION', 32],
      ],
    ],
  ]);
});

test.each([
  [25, 'metric', '25 m'],
  [1500, 'metric', '1.5 km'],
  [22.86, 'imperial', '25 yd'],
  [-3, 'metric', '0 m'],
] as const)('a course of %d metres is %s as %s', (meters, system, text) => {
  expect(formatCourseDistance(meters, system)).toBe(text);
});
