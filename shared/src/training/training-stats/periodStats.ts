/*
 * Sums up the logs of a span of days into totals, counts by day and weekday, and a gapless series
 * of weeks. Each log is placed by the local day on which it ended, and its own figures come from
 * workoutTotals, which weighs stored sums against those of the done sets. The weeks are first
 * collected in a map by their Monday; the series is laid out only after all logs are in, because
 * it starts at the earliest active day.
 */
import { addDaysYmd } from '../../utils/localDay.ts';
import { doneSets } from '../workout/sets/doneSets.ts';
import { summarizeWorkoutTotals } from '../workout/sets/volume.ts';
import type { Workout } from '../workout/Workout.ts';
import { endedAtLocalDayIso, mondayWeekdayFromIso, mondayWeekStartIso } from './trainingDays.ts';

export interface TrainingStatsWeek {
  weekStartIso: string;
  workouts: number;
  sets: number;
  volumeKg: number;
  durationSec: number;
  prCount: number;
}

export interface TrainingPeriodStats {
  workoutCount: number;
  totalSets: number;
  totalReps: number;
  totalVolumeKg: number;
  totalDurationSec: number;
  prCount: number;
  /** Days with a workout, in order. */
  activeDayIsos: string[];
  /**
   * Keys are in the order in which the logs came; activeDayIsos is the sorted form.
   */
  workoutsByDay: Map<string, number>;
  /** From the first active week to the one that holds the period's last day, without gaps. */
  weekly: TrainingStatsWeek[];
  /** From Monday to Sunday. */
  weekdayCounts: number[];
}

/** What was done in one log. The server may know more than the entries tell. */
export function workoutTotals(workout: Workout) {
  const { workoutSummary, workoutData } = workout;
  const done = summarizeWorkoutTotals(doneSets(workoutData));
  // A stored volume above zero replaces the computed one even if it is smaller, whereas for sets
  // and reps the larger number wins.
  const stored = workoutSummary?.totalVolume ?? 0;
  return {
    volumeKg: stored > 0 ? stored : done.totalVolume,
    sets: Math.max(workoutSummary?.totalSets ?? 0, done.totalSets),
    reps: Math.max(workoutSummary?.totalReps ?? 0, done.totalReps),
    durationSec: durationOf(workout),
  };
}

function durationOf({ workoutLogDuration, workoutLogStartedAt, workoutLogEndedAt }: Workout): number {
  const stored = Math.max(0, workoutLogDuration ?? 0);
  if (stored > 0) return stored;
  // A missing time makes this NaN, which fails the comparison below and gives 0, as does an end
  // before the start.
  const seconds = (Date.parse(workoutLogEndedAt ?? '') - Date.parse(workoutLogStartedAt ?? '')) / 1000;
  return seconds > 0 ? Math.round(seconds) : 0;
}

/**
 * Gives a new object on each call, which matters because the weeks are added to in place.
 */
export const emptyWeek = (weekStartIso: string): TrainingStatsWeek => ({
  weekStartIso,
  workouts: 0,
  sets: 0,
  volumeKg: 0,
  durationSec: 0,
  prCount: 0,
});

/** The figures of the logs that ended from the first to the last day, both included. */
export function computeTrainingPeriodStats(
  workouts: readonly Workout[],
  fromIso: string,
  toIso: string,
): TrainingPeriodStats {
  const stats: TrainingPeriodStats = {
    workoutCount: 0,
    totalSets: 0,
    totalReps: 0,
    totalVolumeKg: 0,
    totalDurationSec: 0,
    prCount: 0,
    activeDayIsos: [],
    workoutsByDay: new Map(),
    weekly: [],
    weekdayCounts: [0, 0, 0, 0, 0, 0, 0],
  };
  const weeks = new Map<string, TrainingStatsWeek>();
  for (const workout of workouts) {
    const day = endedAtLocalDayIso(workout);
    // Days are compared as text, which works because year, month and day stand in that order with
    // fixed widths. Logs without an end time are left out.
    if (!day || day < fromIso || day > toIso) continue;
    const { volumeKg, sets, reps, durationSec } = workoutTotals(workout);
    const records = workout.workoutAchievements?.length ?? 0;
    const weekday = mondayWeekdayFromIso(day);
    stats.workoutCount += 1;
    stats.totalSets += sets;
    stats.totalReps += reps;
    stats.totalVolumeKg += volumeKg;
    stats.totalDurationSec += durationSec;
    stats.prCount += records;
    stats.workoutsByDay.set(day, (stats.workoutsByDay.get(day) ?? 0) + 1);
    stats.weekdayCounts[weekday] = (stats.weekdayCounts[weekday] ?? 0) + 1;

    const weekStart = mondayWeekStartIso(day);
    const week = weeks.get(weekStart) ?? emptyWeek(weekStart);
    week.workouts += 1;
    week.sets += sets;
    week.volumeKg += volumeKg;
    week.durationSec += durationSec;
    week.prCount += records;
    weeks.set(weekStart, week);
  }
  // Plain text sorting is chronological for these days, so the first entry is the earliest.
  stats.activeDayIsos = [...stats.workoutsByDay.keys()].sort();
  const [firstDay] = stats.activeDayIsos;
  const lastWeek = mondayWeekStartIso(toIso);
  // Without an active day, start is undefined and weekly stays empty. With the first workout on
  // 2026-03-10 and a period up to 2026-04-05, it runs through the Mondays March 9, 16, 23 and 30.
  for (
    let start = firstDay && mondayWeekStartIso(firstDay);
    start && start <= lastWeek;
    start = addDaysYmd(start, 7)
  ) {
    // A week without workouts gets zeros instead of being left out.
    stats.weekly.push(weeks.get(start) ?? emptyWeek(start));
  }
  return stats;
}
