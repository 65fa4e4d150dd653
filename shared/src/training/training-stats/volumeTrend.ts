import type { Workout } from '../workout/Workout.ts';
import { workoutTotals } from './periodStats.ts';

export interface VolumePoint {
  key: string;
  endedAtMs: number;
  /** Of the workout alone in a ticker; in a line, the average of its last two weeks. */
  volumeKg: number;
}

/** How the load of a workout went: a few of them side by side, or many as a line. */
export type VolumeTrend =
  | { mode: 'none' }
  | { mode: 'ticker' | 'stock'; points: [VolumePoint, VolumePoint, ...VolumePoint[]] };

/** Fewer make no line. */
const LEAST_FOR_LINE = 8;
/** Legs move more than arms, so a point stands for two whole weeks. */
const AVERAGED_MS = 14 * 24 * 3_600_000;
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
  const [first, second, ...others] = isLine ? averageLatest(loaded) : loaded;
  if (!first || !second) return { mode: 'none' };
  return { mode: isLine ? 'stock' : 'ticker', points: [first, second, ...others] };
}

/** From where two weeks lie behind, or else half of the workouts. */
function averageLatest(points: readonly VolumePoint[]) {
  const firstMs = points[0]?.endedAtMs ?? 0;
  const isFull = ({ endedAtMs }: VolumePoint) => endedAtMs - firstMs >= AVERAGED_MS;
  const half = Math.floor(points.length / 2);
  const start = Math.min(half, Math.max(0, points.findIndex(isFull)) || half);
  return thinOut(points.slice(start)).map((point) => {
    const latest = points.filter(
      ({ endedAtMs }) => endedAtMs <= point.endedAtMs && endedAtMs > point.endedAtMs - AVERAGED_MS,
    );
    return { ...point, volumeKg: latest.reduce((sum, { volumeKg }) => sum + volumeKg, 0) / latest.length };
  });
}

/** The first and the last point always stay. */
function thinOut(points: readonly VolumePoint[]): VolumePoint[] {
  const step = Math.max(1, (points.length - 1) / (MOST_POINTS - 1));
  const count = Math.floor((points.length - 1) / step + 1e-9) + 1;
  return Array.from({ length: count }, (_, index) => points[Math.round(index * step)]).filter(
    (point) => point !== undefined,
  );
}
