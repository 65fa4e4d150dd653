/*
 * Checks how titles are put together, from joining ranked labels to naming whole workouts. Most
 * cases give exercise names only, so they run through the name patterns, the ranking and the
 * joining at once. The others cover recovery, translation, weekdays and a missing workout.
 */
import { expect, test } from 'vitest';
import { createTranslate } from '../../localization/phrase.ts';
import { TEXTS } from '../../localization/spanish/spanish.table.ts';
import { composePrimaryLabel } from './composePrimaryLabel.ts';
import { getWorkoutDisplayTitle } from './getWorkoutDisplayTitle.ts';
import { scoreExerciseNames } from './scoreRegions.ts';

/**
 * The same text serves as name and code, which lets the recovery codes below pass through the same
 * helper.
 */
const named = (...names: string[]) =>
  names.map((exerciseName) => ({ exerciseName, exerciseCode: exerciseName }));

// A broad label gives way when a narrower one and an unrelated one follow; of four separate parts,
// three are named.
test.each([
  [[], 'FULL BODY'],
  [['UPPER BODY', 'PUSH', 'LEGS'], 'PUSH + LEGS'],
  [['PUSH', 'UPPER BODY'], 'PUSH'],
  [['UPPER BODY', 'PUSH'], 'UPPER BODY'],
  [['CHEST', 'BACK', 'LEGS', 'ARMS'], 'CHEST + BACK + LEGS'],
] as const)('%j reads "%s"', (ranked, title) => expect(composePrimaryLabel(ranked)).toBe(title));

test.each([
  [['Barbell Bench Press', 'Overhead Press', 'Cable Triceps Pushdown'], 'PUSH'],
  [['Pull-Up', 'Barbell Row', 'Hammer Curl'], 'PULL'],
  [['Back Squat', 'Romanian Deadlift', 'Standing Calf Raise'], 'LEGS'],
  [['Bench Press', 'Barbell Row', 'Back Squat'], 'FULL BODY'],
  [['Plank', 'Side Plank', 'Glute Bridge'], 'FULL BODY'],
  [['Something else'], 'FULL BODY'],
])('%j without a title is "%s"', (names, title) => {
  // A title of spaces counts as none.
  expect(getWorkoutDisplayTitle({ workoutTitle: '   ', workoutData: named(...names) })).toBe(title);
});

test('a bench dip trains the triceps and the chest', () => {
  expect(Object.keys(scoreExerciseNames(named('Bench Dips')))).toEqual(['triceps', 'chest']);
});

// A repeated activity is named once, and a single real exercise is enough to drop the recovery
// name.
test.each([
  [['_RECOVERY_SAUNA', '_RECOVERY_COLD_PLUNGE', '_RECOVERY_SAUNA'], 'Sauna & Cold Plunge'],
  [['_RECOVERY_SAUNA', '_RECOVERY_COLD_SHOWER', '_RECOVERY_FLEXIBILITY'], 'Sauna, Cold Shower & Stretching'],
  [['_RECOVERY_SAUNA', 'Back Squat'], 'LEGS'],
])('%j is called "%s"', (names, title) =>
  expect(getWorkoutDisplayTitle({ workoutData: named(...names) })).toBe(title),
);

test('what a workout is called is said in the reader’s language, and what its owner calls it stays', () => {
  const t = createTranslate((source) => TEXTS[source] ?? source);
  // Two chest and two back exercises give 0.5 each, below the 0.75 for a single label.
  const benchAndRow = { workoutData: named('Bench Press', 'Barbell Row', 'Cable Fly', 'Lat Pulldown') };
  expect(getWorkoutDisplayTitle(benchAndRow, { t })).toBe('PECHO + ESPALDA');
  expect(getWorkoutDisplayTitle({ workoutData: named('_RECOVERY_COLD_PLUNGE') }, { t })).toBe(
    'Inmersión fría',
  );
  expect(getWorkoutDisplayTitle({ workoutTitle: 'BACK' }, { t })).toBe('BACK');
});

test('a weekday follows only where a log has ended', () => {
  // Noon in UTC keeps the date the same in nearly all time zones, as the weekday is told in the
  // machine's own.
  const title = (workoutLogEndedAt: string) =>
    getWorkoutDisplayTitle(
      { workoutData: named('Deadlift'), workoutLogEndedAt },
      { includeWeekdayForLogs: true, locale: 'en' },
    );
  expect(title('2026-03-02T12:00:00Z')).toBe('LEGS (Monday)');
  // An unreadable date leaves the title without a weekday.
  expect(title('soon')).toBe('LEGS');
  expect(getWorkoutDisplayTitle(null)).toBe('Workout');
});
