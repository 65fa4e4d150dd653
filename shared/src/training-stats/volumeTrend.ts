import type { Workout } from '../workout/Workout.ts';
import { workoutTotals } from './periodStats.ts';

export interface VolumePoint {
  key: string;
  endedAtMs: number;
  /** Of the workout alone in a ticker; in a line, the average of the latest ones. */
  volumeKg: number;
}

/** How the load of a workout went: a few of them side by side, or many as a line. */
export type VolumeTrend =
  | { mode: 'none' }
  | { mode: 'ticker' | 'stock'; points: [VolumePoint, VolumePoint, ...VolumePoint[]] };

/** Fewer make no line. */
const LEAST_FOR_LINE = 8;
/** Legs move more than arms, so a point stands for the last few workouts. */
const AVERAGED = 5;
/** A phone has room for so many. */
const MOST_POINTS = 120;

export function toVolumeTrend(workouts: readonly Workout[]): VolumeTrend {
  const loaded = workouts
    .map((workout) => ({
      key: workout.workoutId ?? '',
      endedAtMs: Date.parse(workout.workoutLogEndedAt ?? ''),
      volumeKg: workoutTotals(workout).volumeKg,
    }))
    .filter(({ endedAtMs, volumeKg }) => endedAtMs > 0 && volumeKg > 0)
    .toSorted((a, b) => a.endedAtMs - b.endedAtMs);
  const isLine = loaded.length >= LEAST_FOR_LINE;
  const [first, second, ...others] = isLine ? thinOut(averageLatest(loaded)) : loaded;
  if (!first || !second) return { mode: 'none' };
  return { mode: isLine ? 'stock' : 'ticker', points: [first, second, ...others] };
}

const averageLatest = (points: readonly VolumePoint[]) =>
  points.slice(AVERAGED - 1).map((point, index) => {
    const latest = points.slice(index, index + AVERAGED);
    return { ...point, volumeKg: latest.reduce((sum, { volumeKg }) => sum + volumeKg, 0) / AVERAGED };
  });

/** The first and the last point always stay. */
function thinOut(points: readonly VolumePoint[]): VolumePoint[] {
  const step = Math.max(1, (points.length - 1) / (MOST_POINTS - 1));
  const count = Math.floor((points.length - 1) / step + 1e-9) + 1;
  return Array.from({ length: count }, (_, index) => points[Math.round(index * step)]).filter(
    (point) => point !== undefined,
  );
}
