import type { Workout } from '../workout/Workout.ts';

const DAY_MINUTES = 1440;

export interface ClockPoint {
  startedAtMs: number;
  /** Local, from 0 to 1439. */
  minuteOfDay: number;
  hour: number;
  /** The difference in minutes, by the shorter way around the clock. Null without a usual time. */
  minutesFromTypical: number | null;
}

export interface TrainingClock {
  /** How many workouts began in each hour of the day. */
  hourCounts: number[];
  sessionCount: number;
  peakCount: number;
  typicalMinuteOfDay: number | null;
  earliest: ClockPoint | null;
  latest: ClockPoint | null;
  /** The one furthest from the usual time. */
  strangest: ClockPoint | null;
}

type TimedLog = Pick<Workout, 'workoutLogStartedAt' | 'workoutLogEndedAt' | 'workoutLogDuration'>;

/**
 * The time of day at which a person trains. The average is taken around the clock, so that 23:30 and 0:30 give
 * midnight instead of noon.
 */
export function computeTrainingClock(logs: readonly TimedLog[]): TrainingClock {
  const starts = logs.flatMap((log) => startOf(log) ?? []).map((ms) => ({ ms, date: new Date(ms) }));
  const minutes = starts.map(({ date }) => date.getHours() * 60 + date.getMinutes());
  const typical = circularMean(minutes);
  const points = starts.map(({ ms, date }, index): ClockPoint => {
    const minuteOfDay = minutes[index] ?? 0;
    return {
      startedAtMs: ms,
      minuteOfDay,
      hour: date.getHours(),
      minutesFromTypical: typical === null ? null : distance(minuteOfDay, typical),
    };
  });
  const hourCounts = Array.from(
    { length: 24 },
    (_, hour) => points.filter((one) => one.hour === hour).length,
  );
  const most = (scoreOf: (point: ClockPoint) => number, among = points) =>
    among.reduce<ClockPoint | null>(
      (best, one) => (best && scoreOf(best) >= scoreOf(one) ? best : one),
      null,
    );
  return {
    hourCounts,
    sessionCount: points.length,
    peakCount: Math.max(0, ...hourCounts),
    typicalMinuteOfDay: typical,
    earliest: most((point) => -point.minuteOfDay),
    latest: most((point) => point.minuteOfDay),
    strangest: typical === null ? null : most((point) => point.minutesFromTypical ?? 0),
  };
}

function startOf({ workoutLogStartedAt, workoutLogEndedAt, workoutLogDuration }: TimedLog): number | null {
  const startedAt = Date.parse(workoutLogStartedAt ?? '');
  if (!Number.isNaN(startedAt)) return startedAt;
  const endedAt = Date.parse(workoutLogEndedAt ?? '');
  if (Number.isNaN(endedAt)) return null;
  const seconds = workoutLogDuration ?? 0;
  return Number.isFinite(seconds) && seconds > 0 ? endedAt - seconds * 1000 : endedAt;
}

/** Null without times, or if they cancel each other out, such as 6:00 and 18:00. */
function circularMean(minutes: readonly number[]): number | null {
  const angles = minutes.map((minute) => (2 * Math.PI * minute) / DAY_MINUTES);
  const sine = angles.reduce((sum, angle) => sum + Math.sin(angle), 0);
  const cosine = angles.reduce((sum, angle) => sum + Math.cos(angle), 0);
  if (Math.hypot(sine, cosine) <= 1e-9) return null;
  const share = Math.atan2(sine, cosine) / (2 * Math.PI);
  return Math.round((share < 0 ? share + 1 : share) * DAY_MINUTES) % DAY_MINUTES;
}

function distance(a: number, b: number): number {
  const minutes = (a - b + DAY_MINUTES) % DAY_MINUTES;
  return Math.min(minutes, DAY_MINUTES - minutes);
}
