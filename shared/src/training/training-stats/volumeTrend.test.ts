import { expect, test } from 'vitest';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { toVolumeTrend } from './volumeTrend.ts';

/** One a day, each with as many repetitions as its day at 10 kg. */
const logs = (count: number): Workout[] =>
  Array.from({ length: count }, (_, index) => ({
    workoutId: String(index + 1),
    workoutLogEndedAt: new Date(Date.UTC(2026, 0, index + 1, 12)).toISOString(),
    workoutData: [{ exerciseCode: 'ROW', exerciseData: [setOf({ WEIGHT: 10, REPS: index + 1 })] }],
  })).toReversed();

test('few workouts stand side by side, many become a line of their averages', () => {
  expect(toVolumeTrend(logs(1))).toEqual({ mode: 'none' });
  expect(toVolumeTrend([...logs(3), { workoutLogEndedAt: 'soon' }])).toMatchObject({
    mode: 'ticker',
    points: [{ volumeKg: 10 }, { volumeKg: 20 }, { volumeKg: 30 }],
  });
  const line = toVolumeTrend(logs(8));
  expect(line).toMatchObject({ mode: 'stock', points: [{ key: '5', volumeKg: 30 }, {}, {}, { key: '8' }] });
});

test('years of workouts keep their first and last point', () => {
  const line = toVolumeTrend(logs(1000));
  if (line.mode === 'none') throw new Error('There is no line.');
  expect(line.points).toHaveLength(120);
  expect([line.points[0].key, line.points.at(-1)?.key]).toEqual(['15', '1000']);
});
