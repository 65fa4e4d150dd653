import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { Workout } from '../workout/Workout.ts';
import { workoutStatChips } from './workoutStatChips.ts';

const chipsOf = (workout: Workout, xp = 0) =>
  workoutStatChips(workout, 'metric', xp).map(
    ({ label, value, unit }) => `${inEnglish(label)} ${value}${unit ? ` ${unit}` : ''}`,
  );

test('the figures of a workout leave out what it had nothing of, and sets that were not done', () => {
  const squats = {
    exerciseCode: 'SQUAT',
    exerciseData: [
      setOf({ WEIGHT: 100, REPS: 10 }, {}, { setCompleted: true }),
      setOf({ WEIGHT: 100, REPS: 10 }, {}, { setCompleted: false }),
    ],
  };
  const skipped = { exerciseCode: 'PRESS', exerciseData: [setOf({ REPS: 5 }, {}, { setCompleted: false })] };
  expect(chipsOf({ workoutLogDuration: 3000, workoutData: [squats, skipped] }, 22)).toEqual([
    'Duration 50 min',
    'Volume 1,000 kg',
    'Exercise 1',
    'Set 1',
    'XP 22',
  ]);
  expect(chipsOf({ workoutData: [skipped] })).toEqual([]);
});

test('videos and records are counted, efforts and milestones are no records', () => {
  const video = { mediaType: 'VIDEO' };
  const record = { achievementType: 'PERSONAL_BEST_WEIGHT' };
  const other = [{ ...record, measurementCode: 'RPE' }, { achievementType: 'WORKOUT_MILESTONE' }];
  expect(chipsOf({ workoutMedia: [video], workoutAchievements: [record, ...other] })).toEqual([
    'Video 1',
    'PR 1',
  ]);
  expect(
    chipsOf({ workoutMedia: [video, video, { mediaType: 'IMAGE' }], workoutAchievements: [record, record] }),
  ).toEqual(['Videos 2', 'PRs 2']);
});
