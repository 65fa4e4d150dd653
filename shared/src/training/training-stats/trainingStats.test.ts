/*
 * Checks the training statistics from single logs up to the name for a person's habits. Small
 * builders make logs, sets and facts, and each test overrides only what it is about. Times without
 * a zone are read as local, so the expected days and hours hold wherever the tests run. The
 * expected numbers are worked out by hand from the builders' fixed values, so a change to a
 * builder shifts several tests at once.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../workout/Workout.ts';
import { classifyTrainingArchetype } from './archetypes.ts';
import { buildMuscleDistributionOverview } from './muscleDistributionOverview.ts';
import { computeMuscleDistribution } from './muscleGroupSets.ts';
import { OTHER_MUSCLE_GROUP_CODE } from './muscleTargets.ts';
import { computeTrainingPeriodStats, workoutTotals } from './periodStats.ts';
import { computeTrainingClock } from './trainingClock.ts';
import { computeMetrics, type TrainingFacts } from './trainingMetrics.ts';

/** A log that ended at this local time. */
const log = (endedAt: string, more: Workout = {}): Workout => ({
  workoutType: 'Log',
  workoutLogEndedAt: new Date(endedAt).toISOString(),
  ...more,
});

/**
 * Adds one unfinished set to the count asked for, so a sum that took it in would come out too
 * high. Each set is worth 500 kg of volume.
 */
const sets = (exerciseCode: string, count: number): WorkoutDataEntry => ({
  exerciseCode,
  exerciseData: [
    ...Array.from({ length: count }, () => setOf({ WEIGHT: 50, REPS: 10 }, {}, { setCompleted: true })),
    setOf({ WEIGHT: 50, REPS: 10 }, {}, { setCompleted: false }),
  ],
});

/**
 * One primary and one secondary muscle, so that a set counts 1 for the first group and 0.5 for the
 * second.
 */
const press = {
  exerciseCode: 'PRESS',
  exerciseName: 'Press',
  exerciseMuscles: [
    { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true },
    { muscleCode: 'TRICEPS_BRACHII', isPrimary: false },
  ],
} as Exercise;

test('sets go to the muscles they train, and unknown exercises under "other"', () => {
  const exercises = new Map([['PRESS', press]]);
  const workouts = [
    log('2026-03-08T23:30', { workoutData: [sets('press ', 3), sets('ODD', 2)] }), // a Sunday
    log('2026-03-09T08:00'),
  ];
  // The code 'press ' must still find PRESS. Its 3 sets give 3 and 1.5, and the 2 sets of the
  // unknown ODD go under "other": 6.5 in all.
  const { groups, totalWeightedSets } = computeMuscleDistribution(workouts, exercises);
  expect([totalWeightedSets, groups[0]?.share]).toEqual([6.5, 3 / 6.5]);
});

test('a period counts what ended in it, week by week from the first with training', () => {
  const done = {
    workoutLogDuration: 60,
    workoutData: [sets('PRESS', 2)],
    workoutAchievements: [{ achievementType: 'X' }],
  };
  // The fourth log ends after the period and the empty one has no end time, so three count. Each
  // has 2 sets of 10 reps with 50 kg, which makes 60 reps and 3000 kg.
  const stats = computeTrainingPeriodStats(
    [
      log('2026-03-10T10:00', done),
      log('2026-03-10T18:00', done),
      log('2026-03-25T10:00', done),
      log('2026-04-20T10:00', done),
      {},
    ],
    '2026-02-23',
    '2026-04-05',
  );
  expect(stats).toMatchObject({
    workoutCount: 3,
    totalSets: 6,
    totalReps: 60,
    totalVolumeKg: 3000,
    totalDurationSec: 180,
    prCount: 3,
    activeDayIsos: ['2026-03-10', '2026-03-25'],
    weekdayCounts: [0, 2, 1, 0, 0, 0, 0],
  });
  // The series starts with the first trained week, not with the period's first day, and goes on to
  // the empty week that holds April 5.
  expect(stats.weekly.map(({ weekStartIso, workouts }) => `${weekStartIso} ${workouts}`)).toEqual([
    '2026-03-09 2',
    '2026-03-16 0',
    '2026-03-23 1',
    '2026-03-30 0',
  ]);
});

test('the server’s sums win where they say more', () => {
  const workoutData = [sets('PRESS', 2)];
  // A stored volume of 0 counts as unknown, so the computed 1000 is used. The stored 5 sets beat
  // the 2 done, and the 20 reps done beat the stored 1.
  const summary = { totalVolume: 0, totalSets: 5, totalReps: 1 };
  expect(workoutTotals({ workoutData, workoutSummary: summary })).toMatchObject({
    volumeKg: 1000,
    sets: 5,
    reps: 20,
  });
  const times = { workoutLogStartedAt: '2026-03-10T10:00:00Z', workoutLogEndedAt: '2026-03-10T10:45:30Z' };
  // A stored duration of 0 falls back to the two times: 45 minutes and 30 seconds are 2730
  // seconds.
  expect(workoutTotals({ ...times, workoutLogDuration: 0 }).durationSec).toBe(2730);
  expect(workoutTotals({ ...times, workoutLogEndedAt: '2026-03-10T09:00:00Z' }).durationSec).toBe(0);
});

/**
 * All starts get the same date, as only the time of day matters to the clock.
 */
const clockOf = (...starts: string[]) =>
  computeTrainingClock(
    starts.map((start) => ({ workoutLogStartedAt: new Date(`2026-03-10T${start}`).toISOString() })),
  );

test('times are averaged round the clock', () => {
  const night = clockOf('23:30', '00:30');
  // Earliest and latest go by the time of day, so 0:30 is the earliest although the usual time is
  // midnight.
  expect(night).toMatchObject({ typicalMinuteOfDay: 0, earliest: { hour: 0 }, latest: { hour: 23 } });
  expect(night.earliest?.minutesFromTypical).toBe(30);
  // Opposite times cancel each other out, which leaves no usual time and thus no strangest
  // workout, yet both are still counted.
  expect(clockOf('06:00', '18:00')).toMatchObject({
    typicalMinuteOfDay: null,
    strangest: null,
    sessionCount: 2,
  });
  // 10:00 and 22:00 cancel out, so 11:00 remains as minute 660; 22:00 lies 11 hours from it, again
  // 660 minutes.
  expect(clockOf('10:00', '11:00', '22:00')).toMatchObject({
    typicalMinuteOfDay: 660,
    strangest: { hour: 22, minutesFromTypical: 660 },
  });
  // Without a start time it is derived from the end: 8:00 less 3600 seconds is 7:00. The empty log
  // has no time at all and is dropped.
  const ended = { workoutLogEndedAt: new Date('2026-03-10T08:00').toISOString(), workoutLogDuration: 3600 };
  expect(computeTrainingClock([ended, {}]).hourCounts[7]).toBe(1);
});

const facts = (more: Partial<TrainingFacts> = {}): TrainingFacts => ({
  workoutCount: 5,
  weekdayCounts: [2, 0, 2, 0, 1, 0, 0],
  activeDayIsos: ['2026-03-02', '2026-03-03', '2026-03-04', '2026-03-08', '2026-03-09', '2026-03-21'],
  totalDurationSec: 18_000,
  totalSets: 60,
  prCount: 0,
  fromIso: '2026-03-02',
  todayIso: '2026-03-29',
  distributionGroups: [{ muscleGroupCode: 'CHEST', weightedSets: 4, share: 0.4 }],
  ...more,
});

test('a period’s habits in numbers, and the name they earn', () => {
  // 28 days are 4 weeks, so 5 workouts make 1.25 a week, and 18,000 seconds make 60 minutes each.
  // March 2 to 4 is the streak, and only March 21 follows the longest break.
  expect(computeMetrics(facts())).toMatchObject({
    periodDays: 28,
    workoutsPerWeek: 1.25,
    avgDurationMin: 60,
    longestStreakDays: 3,
    longestGapDays: 11,
    daysAfterLongestGap: 1,
    topThreeWeekdays: [0, 2, 4],
    distinctWeekdays: 3,
    pushShare: 0.4,
    topGroupCode: 'CHEST',
  });
  expect(computeMetrics(facts({ fromIso: '2026-04-30' })).periodDays).toBe(1);
  const nameOf = (more: Partial<TrainingFacts>) => inEnglish(classifyTrainingArchetype(facts(more)).label);
  expect(nameOf({})).toBe('The Steady One');
  // Four of the five workouts fall on Saturday or Sunday, a weekend share of 0.8.
  expect(nameOf({ weekdayCounts: [0, 0, 0, 0, 1, 2, 2] })).toBe('The Weekend Warrior');
  // An empty period must still get a name, even with no weekday counts at all.
  expect(nameOf({ workoutCount: 0, weekdayCounts: [], activeDayIsos: [], distributionGroups: [] })).toBe(
    'The Steady One',
  );
});

test('the body map is tinted by each group’s share', () => {
  const group = (muscleGroupCode: string, share: number) => ({ muscleGroupCode, share, weightedSets: share });
  const groups = [
    group('CHEST', 1),
    group('BICEPS', 0.5),
    group('CALVES_SHINS', 0.1),
    group(OTHER_MUSCLE_GROUP_CODE, 0.9),
  ];
  const tints = buildMuscleDistributionOverview({ totalWeightedSets: 1, groups });
  // The Set folds repeated tints, since a group may colour more than one part of the map. No
  // fourth tint appears for "other", despite its share of 0.9.
  expect([
    ...new Set(tints.map(({ targetPercentage, fillColor }) => `${targetPercentage} ${fillColor}`)),
  ]).toEqual(['42 #dc2626', '22 #ee5555', '11 #f76f6f']);
  // Only the "other" group is left after the slice, and that alone tints nothing.
  expect(buildMuscleDistributionOverview({ totalWeightedSets: 1, groups: groups.slice(3) })).toEqual([]);
});
