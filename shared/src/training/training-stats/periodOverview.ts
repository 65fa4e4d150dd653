import { addDaysYmd } from '../../utils/localDay.ts';
import type { Workout } from '../workout/Workout.ts';
import { MUSCLE_GROUPS } from '../../body/muscles/muscleGroups.table.ts';
import {
  computeMuscleDistribution,
  computeMuscleGroupSets,
  type MuscleDistribution,
  type MuscleGroupSets,
} from './muscleGroupSets.ts';
import type { ExerciseMap } from './muscleTargets.ts';
import { computeTrainingPeriodStats, type TrainingPeriodStats } from './periodStats.ts';
import { dayIndexFromIso, endedAtLocalDayIso } from './trainingDays.ts';

export interface PeriodOverview {
  fromIso: string;
  todayIso: string;
  workouts: Workout[];
  stats: TrainingPeriodStats;
  /** The same number of days before; null for all time. */
  before: TrainingPeriodStats | null;
  distribution: MuscleDistribution;
  /** In an average week since the first workout of the period. Groups with a target are there without any set, too. */
  weeklySets: MuscleGroupSets[];
}

/** What the statistics show of the last days; of all time without their number. */
export function toPeriodOverview(
  workouts: readonly Workout[],
  exercises: ExerciseMap,
  todayIso: string,
  days?: number,
): PeriodOverview {
  const dated = workouts.flatMap((workout) => {
    const day = endedAtLocalDayIso(workout);
    return day && day <= todayIso ? [{ workout, day }] : [];
  });
  const firstDay = dated.reduce((first, { day }) => (day < first ? day : first), todayIso);
  const fromIso = days ? addDaysYmd(todayIso, 1 - days) : firstDay;
  const own = dated.filter(({ day }) => day >= fromIso).map(({ workout }) => workout);
  const stats = computeTrainingPeriodStats(own, fromIso, todayIso);
  const sinceFirst = dayIndexFromIso(todayIso) - dayIndexFromIso(stats.activeDayIsos[0] ?? todayIso) + 1;
  return {
    fromIso,
    todayIso,
    workouts: own,
    stats,
    before: days
      ? computeTrainingPeriodStats(workouts, addDaysYmd(fromIso, -days), addDaysYmd(fromIso, -1))
      : null,
    distribution: computeMuscleDistribution(own, exercises),
    weeklySets: withUntrained(perWeek(computeMuscleGroupSets(own, exercises), Math.max(1, sinceFirst / 7))),
  };
}

const perWeek = (groups: readonly MuscleGroupSets[], weeks: number): MuscleGroupSets[] =>
  groups.map((group) => ({
    ...group,
    weightedSets: group.weightedSets / weeks,
    contributors: group.contributors.map((one) => ({ ...one, weightedSets: one.weightedSets / weeks })),
  }));

/** What gets no sets at all is what people most need to see. */
function withUntrained(groups: readonly MuscleGroupSets[]): MuscleGroupSets[] {
  const trained = new Set(groups.map(({ muscleGroupCode }) => muscleGroupCode));
  const untrained = MUSCLE_GROUPS.flatMap(({ muscleGroupCode, WeeklySetTarget = 0 }) =>
    WeeklySetTarget > 0 && !trained.has(muscleGroupCode)
      ? [{ muscleGroupCode, weightedSets: 0, weeklySetTarget: WeeklySetTarget, contributors: [] }]
      : [],
  );
  return [...groups, ...untrained];
}

/** A stretch of weeks as one bar of a chart. */
export interface WeekRun {
  /** The first day of its first week. */
  key: string;
  weeks: number;
  /** An average week; null without anything to show. */
  value: number | null;
}

/** Cuts a series of weeks into at most so many runs of equal length. */
export function toWeekRuns<Week extends { weekStartIso: string }>(
  weeks: readonly Week[],
  valueOf: (week: Week) => number,
  most: number,
): WeekRun[] {
  const length = Math.max(1, Math.ceil(weeks.length / most));
  return Array.from({ length: Math.ceil(weeks.length / length) }, (_, index) => {
    const run = weeks.slice(index * length, (index + 1) * length);
    const average = run.reduce((sum, week) => sum + valueOf(week), 0) / run.length;
    return { key: run[0]?.weekStartIso ?? '', weeks: run.length, value: average > 0 ? average : null };
  });
}
