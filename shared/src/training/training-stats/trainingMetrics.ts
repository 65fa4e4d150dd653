/*
 * Derives the habits of a period from its totals: averages per workout, favourite weekdays,
 * streaks and breaks, and the share of each kind of muscle group. computeMetrics does the
 * arithmetic on counts, and computeRhythm adds what depends on the sequence of active days.
 * Nothing here reads the logs themselves, so the facts must already be limited to the period from
 * fromIso to todayIso.
 */
import type { MuscleDistribution } from './muscleGroupSets.ts';
import type { TrainingPeriodStats } from './periodStats.ts';
import { dayIndexFromIso } from './trainingDays.ts';

/**
 * A group in none of the three lists adds to no share, so push, pull and legs together may stay
 * below 1.
 */
const PUSH = ['CHEST', 'TRICEPS', 'SHOULDERS'];
const PULL = ['BACK', 'BICEPS', 'TRAPEZIUS', 'FOREARMS'];
const LEGS = ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ABDUCTORS', 'HIP_ADDUCTORS'];

/** What a period's training is like, to name it by. Shares go from 0 to 1, weekdays from Monday at 0. */
export interface TrainingMetrics {
  workoutCount: number;
  periodDays: number;
  /**
   * May be a fraction, as it is the number of days divided by 7.
   */
  weeks: number;
  workoutsPerWeek: number;
  activeDays: number;
  avgDurationMin: number;
  setsPerWorkout: number;
  prsPerWorkout: number;
  weekendShare: number;
  /**
   * Is 0, thus Monday, when there are no workouts too; topWeekdayCount tells the two apart.
   */
  topWeekday: number;
  topWeekdayCount: number;
  /**
   * Ordered by count and then by weekday, and shorter than three if fewer weekdays were used.
   */
  topThreeWeekdays: number[];
  topThreeCount: number;
  topThreeShare: number;
  distinctWeekdays: number;
  longestStreakDays: number;
  /** Days without training between two with. */
  longestGapDays: number;
  /** Active days since the longest break, which the earliest of equal ones is. */
  daysAfterLongestGap: number;
  pushShare: number;
  pullShare: number;
  legShare: number;
  topGroupCode: string | null;
  topGroupShare: number;
}

export interface TrainingFacts extends Pick<
  TrainingPeriodStats,
  'workoutCount' | 'weekdayCounts' | 'activeDayIsos' | 'totalDurationSec' | 'totalSets' | 'prCount'
> {
  fromIso: string;
  todayIso: string;
  distributionGroups: MuscleDistribution['groups'];
}

export function computeMetrics(facts: TrainingFacts): TrainingMetrics {
  const workoutCount = Math.max(0, facts.workoutCount);
  // Gives 0 instead of dividing by zero when the period has no workouts.
  const perWorkout = (value: number) => (workoutCount > 0 ? value / workoutCount : 0);
  // Both ends count, so March 2 to March 29 is 28 days. A start after today still gives 1, which
  // keeps the division by weeks valid.
  const periodDays = Math.max(1, dayIndexFromIso(facts.todayIso) - dayIndexFromIso(facts.fromIso) + 1);
  const weeks = periodDays / 7;
  // A list of any other length, such as an empty one, is treated as seven zeros.
  const weekdayCounts = facts.weekdayCounts.length === 7 ? facts.weekdayCounts : [0, 0, 0, 0, 0, 0, 0];
  const ranked = weekdayCounts
    .map((count, weekday) => ({ count, weekday }))
    .toSorted((a, b) => b.count - a.count || a.weekday - b.weekday);
  const topThree = ranked.slice(0, 3).filter(({ count }) => count > 0);
  const topThreeCount = topThree.reduce((sum, { count }) => sum + count, 0);
  const shareOf = (codes: readonly string[]) =>
    facts.distributionGroups
      .filter(({ muscleGroupCode }) => codes.includes(muscleGroupCode))
      .reduce((sum, { share }) => sum + share, 0);
  // The strict comparison keeps the first of equal groups and never picks one with a share of 0.
  const topGroup = facts.distributionGroups.reduce<MuscleDistribution['groups'][number] | null>(
    (best, one) => (one.share > (best?.share ?? 0) ? one : best),
    null,
  );
  return {
    workoutCount,
    periodDays,
    weeks,
    workoutsPerWeek: workoutCount / weeks,
    avgDurationMin: perWorkout(facts.totalDurationSec) / 60,
    setsPerWorkout: perWorkout(facts.totalSets),
    prsPerWorkout: perWorkout(facts.prCount),
    weekendShare: perWorkout((weekdayCounts[5] ?? 0) + (weekdayCounts[6] ?? 0)),
    topWeekday: ranked[0]?.weekday ?? 0,
    topWeekdayCount: ranked[0]?.count ?? 0,
    topThreeWeekdays: topThree.map(({ weekday }) => weekday),
    topThreeCount,
    topThreeShare: perWorkout(topThreeCount),
    distinctWeekdays: weekdayCounts.filter((count) => count > 0).length,
    ...computeRhythm(facts.activeDayIsos),
    pushShare: shareOf(PUSH),
    pullShare: shareOf(PULL),
    legShare: shareOf(LEGS),
    topGroupCode: topGroup?.muscleGroupCode ?? null,
    topGroupShare: topGroup?.share ?? 0,
  };
}

function computeRhythm(activeDayIsos: readonly string[]) {
  // Duplicates must go and the days must ascend, or the differences below would not be gaps.
  const days = [...new Set(activeDayIsos.map(dayIndexFromIso))].sort((a, b) => a - b);
  const rhythm = { activeDays: days.length, longestStreakDays: 0, longestGapDays: 0, daysAfterLongestGap: 0 };
  let streak = 0;
  days.forEach((day, index) => {
    // Counts only the free days between: from March 9 to March 21 it is 21 - 9 - 1 = 11.
    const gap = index === 0 ? 0 : day - (days[index - 1] ?? day) - 1;
    streak = index > 0 && gap === 0 ? streak + 1 : 1;
    rhythm.longestStreakDays = Math.max(rhythm.longestStreakDays, streak);
    // An equal gap does not replace the earlier one. Without any gap this returns each time, so
    // daysAfterLongestGap stays 0.
    if (gap <= rhythm.longestGapDays) return;
    rhythm.longestGapDays = gap;
    // The day at this index ends the break and is counted itself; if it is the last one, the
    // result is 1.
    rhythm.daysAfterLongestGap = days.length - index;
  });
  return rhythm;
}
