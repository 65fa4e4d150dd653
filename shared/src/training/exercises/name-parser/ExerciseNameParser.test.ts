/*
 * Pins down the names and keys that come out of the parser, first with the default configuration
 * and then with small ones written in the tests. Whole names go through parse, while the later
 * tables call the joining, overlap and word helpers directly, so that a failure there points to a
 * single step. The first block depends on the default table, so a change to its patterns can show
 * up here.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { createExerciseNameParser, ExerciseNameParser, removeRedundantItems } from './ExerciseNameParser.ts';
import { pluralizeOneWord, singularizeAllWords, toTitleCase } from './nameWords.ts';

/**
 * The index is the place in the list, not an offset in a name. That is enough because the
 * functions given these matches read only their values.
 */
const matches = (...values: string[]) =>
  values.map((value, index) => ({ index, value, length: value.length }));

afterEach(() => vi.restoreAllMocks());

describe('the shipped configuration', () => {
  const parser = createExerciseNameParser();

  it.each([
    ['DB Bench Press (Incline)', 'Incline Dumbbell Bench Press', 'bench-dumbbell-incline-press'],
    ['incline bench press with dumbbells', 'Incline Dumbbell Bench Press', 'bench-dumbbell-incline-press'],
    ['Calf Raises - Standing', 'Standing Calf Raise', 'calf-raise-standing'],
    ['wide grip pullups', 'Wide-Grip Pull-Up', 'grip-pull-up-wide'],
    ['clean and jerk', 'Clean & Jerk', 'clean-jerk'],
    [
      'Chest, Shoulders and Triceps Stretch',
      'Chest, Shoulder, and Tricep Stretch',
      'chest-shoulder-stretch-tricep',
    ],
    ['Squat to Press', 'Squat to Press', 'press-squat'],
    ['3 point plank - conflict 2', '3-Point Plank', '3-plank-point'],
    ['squat progression prenatal', 'Prenatal Squat Progression', 'prenatal-progression-squat'],
    ['Développé-Couché', 'Développé-Couché', 'couché-développé'],
    ["Farmer's Walk", "Farmer's Walk", 'farmer-walk'],
    ['Farmers Walk', 'Farmer Walk', 'farmer-walk'],
  ])('reads "%s" as %s', (name, standardized, normalized) => {
    // toMatchObject leaves cleaned and components unchecked.
    expect(parser.parse(name)).toMatchObject({
      original: name,
      standardized,
      normalized,
      isAlternating: false,
    });
  });

  it.each([
    'Row left arm',
    'row (right side)',
    'row - switch',
    'alt row',
    'Alternate Row',
    'left arm row',
    'row one side',
  ])('takes "%s" for an alternating row', (name) => {
    // The flag comes from the second pass, which finds the "alternating" that the first pass wrote
    // into its output.
    expect(parser.parse(name)).toMatchObject({ standardized: 'Alternating Row', isAlternating: true });
  });

  it('takes no part of a word for a side', () => {
    expect(parser.parse('torso upright').isAlternating).toBe(false);
  });
});

describe('any configuration', () => {
  it('keeps its key apart from its words', () => {
    // Without templates the standardized name is empty, yet processExerciseName still gives a key,
    // because that is built from the words before a template is filled. parse hands the empty name
    // to its second pass, which returns at once, so there the key is empty too.
    const parser = new ExerciseNameParser({ config: {} });
    expect(parser.processExerciseName('dumbbell row left arm').normalized).toBe('alternating-dumbbell-row');
    expect(parser.processExerciseName('bench on press').normalized).toBe('bench-press');
    const nothing = { standardized: '', cleaned: '', normalized: '', isAlternating: false, components: {} };
    expect(parser.parse('bench press')).toEqual({ original: 'bench press', ...nothing });
    expect(parser.parse('')).toEqual({ original: '', ...nothing });
  });

  it('may be written with capitals, and a broken pattern costs only itself', () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    const parser = createExerciseNameParser({
      Templates: { short: '${moves} ${others}' },
      Components: { moves: ['press', '(row'] },
      Replacements: [
        { Pattern: '(db', Replacement: 'dumbbell' },
        { Pattern: 'bb', Replacement: 'barbell' },
      ],
    });
    // "BB" becomes "barbell", which no component claims, so it lands in ${others} behind "press".
    expect(parser.parse('BB press').standardized).toBe('Press Barbell');
    // Patterns are compiled once, components before replacements, so the two passes of parse add
    // no warnings. The text after the colon is the engine's own wording and is not compared.
    expect(warn.mock.calls.map(([message]) => String(message).split(':')[0])).toEqual([
      "Error building component pattern '(row'",
      "Error creating regex for pattern '(db'",
    ]);
  });

  it.each([
    [['chest', 'shoulders'], 'chest & shoulders'],
    [['chest', 'triceps', 'shoulders'], 'chest, triceps, and shoulders'],
    [['upper-chest', 'triceps'], 'upper-chest triceps'],
    [['lower-back', 'glutes'], 'lower-back & glutes'],
  ])('joins the body parts %j', (parts, expected) => {
    const parser = createExerciseNameParser();
    expect(parser.getExerciseSegmentString('bodyParts', { bodyParts: matches(...parts) })).toBe(expected);
  });
});

it('keeps the longest of words within each other', () => {
  const kept = (...values: string[]) => removeRedundantItems(matches(...values)).map(({ value }) => value);
  expect(kept('bench', 'Bench press')).toEqual(['Bench press']);
  expect(kept('bench press', 'bench', 'row')).toEqual(['bench press', 'row']);
});

// "mid" consists of letters that are also Roman numerals, hence the capitals; only the spelling
// with a dash is turned back. A minor word is small only between the first and the last word.
it.each([
  ['mid row', 'MID Row'],
  ['mid-row iii', 'Mid-Row III'],
  ['ez bar curl', 'EZ Bar Curl'],
  ['the curl WITH a trx with', 'The Curl with a TRX With'],
  [' ', ''],
])('writes "%s" as %s', (text, expected) => {
  expect(toTitleCase(text)).toBe(expected);
});

it('counts words as people write them', () => {
  expect(singularizeAllWords('calf raises  lunges')).toBe('calf raises lunge');
  expect(pluralizeOneWord('curl with band')).toBe('curls with band');
  expect(pluralizeOneWord('Farmer Carry')).toBe('Farmer Carry');
  expect(pluralizeOneWord('runner stretch')).toBe('runner stretch');
});
