/*
 * Covers the two ends of generating a workout: the description put together from somebody's
 * choices, and the reading of what comes back, be it a workout, a summary or a failure. Answers
 * occur in several shapes, wrapped in data or not, so the cases mainly settle which field wins
 * when more than one could.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import {
  buildWorkoutGenerationSummary,
  resolveWorkoutGenerationSummary,
} from './workoutGenerationSummary.ts';
import {
  describeGenerationFailure,
  getOutputSummaryFromGenerateResult,
  getWorkoutFromGenerateResult,
  getWorkoutIdFromGenerateResult,
} from './generationAnswer.ts';
import { buildWorkoutGeneratorPrompt } from './generatorPrompt.ts';

// The id within the workout goes before the one beside it, and the data wrapper before the outer
// record. An empty id gives null, as does an answer that is null.
test.each<[string, unknown, string | null]>([
  ['its own id', { workout: { workoutId: 'a' }, workoutId: 'b' }, 'a'],
  ['the older name', { data: { WorkoutId: 'c', workout: {} } }, 'c'],
  ['the wrapped one first', { workoutId: 'd', data: { workoutId: 'e' } }, 'e'],
  ['an empty one counts as none', { workout: { workoutId: '' } }, null],
  ['no record', null, null],
])('a generated workout has %s', (_name, answer, id) => {
  expect(getWorkoutIdFromGenerateResult(answer, getWorkoutFromGenerateResult(answer))).toBe(id);
});

test('the server’s summary counts if it says something', () => {
  // The blank title makes the summary fall back on the word Workout, and the single entry asks for
  // the singular.
  const workout = { workoutTitle: ' ', workoutData: [{ exerciseCode: 'A' }] };
  // A blank summary within data gives null and does not let the outer one through.
  expect(getOutputSummaryFromGenerateResult({ data: { outputSummary: '  ' }, outputSummary: 'no' })).toBe(
    null,
  );
  // The server's text is trimmed and then taken as it is, so the workout plays no part.
  expect(inEnglish(resolveWorkoutGenerationSummary(' Done. ', workout))).toBe('Done.');
  expect(inEnglish(resolveWorkoutGenerationSummary(' ', workout, 'updated'))).toBe(
    'Workout updated with 1 exercise. Review the changes before saving or starting.',
  );
  // Without workoutData the count is 0, which takes the plural.
  expect(inEnglish(buildWorkoutGenerationSummary({ workoutTitle: 'Push' }))).toBe(
    'Push generated with 0 exercises. Review it before saving or starting.',
  );
});

// Status 409 has two meanings, told apart by the body: an error under limit is the daily limit,
// the plain message a generation still running. Field errors may be lists or single texts; empty
// ones are dropped and the rest joined by line breaks. The status text is the last resort.
test.each<[string, number | undefined, unknown, unknown]>([
  ['one at a time', 409, { message: 'A workout is already being generated.' }, 'inProgress'],
  ['enough for today', 409, { errors: { limit: ['reached'] } }, 'dailyLimit'],
  ['the fields’ own words', 400, { errors: { a: ['one', ''], b: 'two' } }, { text: 'one\ntwo' }],
  ['the status’s words', 500, { message: '' }, { text: 'Server Error' }],
])('a failure says: %s', (_name, status, body, described) => {
  expect(describeGenerationFailure(status, body, 'Server Error')).toEqual(described);
});

// The warm-up is switched off, so its type leaves no trace in the text. The custom words are
// trimmed and closed with a full stop, so that the sentence on sets can follow.
test('choices become a description', () => {
  expect(
    buildWorkoutGeneratorPrompt({
      workoutType: 'lower',
      difficulty: 'beginner',
      equipment: 'home',
      includeWarmup: false,
      warmupType: 'cardio',
      includeCooldown: true,
      customPrompt: ' no jumps ',
      minSets: 3,
    }),
  ).toBe(
    'beginner level lower body workout using home gym equipment (dumbbells, resistance bands, etc.). Finish with an appropriate cooldown. no jumps. Each exercise should be a minimum of 3 sets.',
  );
});
