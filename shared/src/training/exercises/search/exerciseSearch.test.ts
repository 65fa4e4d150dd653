/*
 * Checks the search from typed query to first answer on a small catalogue, then its parts alone:
 * normalisation, the order of ranked rows and the score of a single mistyped word. The catalogue
 * is built once and shared, which works because searching changes only its lazily built index.
 * Several very popular entries are there to win wrongly if the name match didn't count before
 * popularity.
 */
import { describe, expect, it } from 'vitest';
import { computeTokenCorrectionScore } from './computeTokenCorrectionScore.ts';
import { createExerciseCatalogSearch } from './createExerciseCatalogSearch.ts';
import { normalizeName } from './normalizeName.ts';
import { rankExerciseSearchRows } from './rankExerciseSearchRows.ts';

/** Each line: name, popularity, other names. */
const search = createExerciseCatalogSearch(
  [
    ['Barbell Bench Press', 90, 'Bench Press'],
    ['Incline Dumbbell Bench Press', 95],
    ['Bench Pull', 20],
    ['Pull-Up', 80],
    ['Assisted Pull-Up', 85],
    ['Pulldown', 99],
    ['Dumbbell Biceps Curl', 70, 'Dumbbell Curl'],
    ['Incline Dumbbell Curl', 75],
    ['Barbell Curl', 76],
    ['Barbell Romanian Deadlift', 60, 'Romanian Deadlift', 'RDL'],
    ['Hurdle Step', 98],
    ['Sandbag Row', 97],
    ['Dumbbell Row', 50],
    ['Mein DB Row', 0],
    ['Standing Calf Raise', 40],
    ['Day 1 Press DB', 0],
    ['Développé militaire', 10],
  ].map(([exerciseName, popularityRating, ...others], index) => ({
    exerciseCode: `CODE.${index}`,
    exerciseName: String(exerciseName),
    popularityRating: Number(popularityRating),
    exerciseTranslations: others.map((name) => ({ exerciseName: String(name) })),
  })),
);
const firstFor = (query: string) => search(query)[0]?.exerciseName;

describe('exercise search', () => {
  // For "rdl", "Hurdle Step" is found too, since "hurdle" holds these letters, and is more
  // popular. It ranks 500, while the whole name "RDL" ranks 1000. For "bnech pr", both bench
  // presses score (0.2 + 0.3) / 2 = 0.25. Then "Bench Press" as a whole name gives 1000, against
  // 898 for the incline one with its two extra words.
  it.each([
    ['pullups', 'Pull-Up'],
    ['pull ups', 'Pull-Up'],
    ['press bench', 'Barbell Bench Press'],
    ['the bench press', 'Barbell Bench Press'],
    ['bnech pres', 'Barbell Bench Press'],
    ['bnech pr', 'Barbell Bench Press'],
    ['dumbell curls', 'Dumbbell Biceps Curl'],
    ['rdl', 'Barbell Romanian Deadlift'],
    ['db rows', 'Dumbbell Row'],
    ['db row mein', 'Mein DB Row'],
    ['day 1 press db', 'Day 1 Press DB'],
    ['calves', 'Standing Calf Raise'],
    ['presses', 'Barbell Bench Press'],
    ['bench prses', 'Barbell Bench Press'],
    ['dumbell benchpres', 'Incline Dumbbell Bench Press'],
    ['pulups', 'Pull-Up'],
    ['inclinne curl', 'Incline Dumbbell Curl'],
    ['developpe', 'Développé militaire'],
  ])('answers "%s" with %s', (query, expected) => {
    expect(firstFor(query)).toBe(expected);
  });

  it('finds a word and its abbreviation alike, but not within other words', () => {
    // "Mein DB Row" is found by the whole word "db" but ranks 300, as it lacks the typed text.
    // "Sandbag Row" holds "db" only inside a word and stays out.
    expect(search('dumbbell row').map(({ exerciseName }) => exerciseName)).toEqual([
      'Dumbbell Row',
      'Mein DB Row',
    ]);
  });

  it('answers nothing when a word has no match, or there is none', () => {
    // One hopeless word is enough to empty the answer, however close the other one is.
    expect(search('bnech xylophone')).toEqual([]);
    expect(search(' ?! ')).toEqual([]);
  });
});

// Only the joined spelling is rewritten: "chinups" becomes "chin up", while "Chin-Ups" keeps its
// plural for the canonical form to remove.
it.each([
  ['Chin-Ups', 'chin ups'],
  ['chinups', 'chin up'],
  [' Café\t№5 ', 'cafe 5'],
])('normalises %s to %s', (name, expected) => {
  expect(normalizeName(name)).toBe(expected);
});

it('orders equal ranks by popularity, then by the shorter and the earlier name', () => {
  // Each row also has the plain name "row", so all match as a whole name with 1000, and only the
  // row whose main name is "row" gets 1100. A missing popularity counts as 0.
  const row = (name: string, popularity_rating?: number) => ({
    id: name,
    search_names: `;${name};row;`,
    exercise_name_normalized: name,
    ...(popularity_rating === undefined ? {} : { popularity_rating }),
  });
  const rows = [row('seal row'), row('pull row'), row('cable row'), row('ring row', 5), row('row')];
  expect(rankExerciseSearchRows(rows, 'Row').map(({ name, rank }) => [name, rank])).toEqual([
    ['row', 1100],
    ['ring row', 1000],
    ['pull row', 1000],
    ['seal row', 1000],
    ['cable row', 1000],
  ]);
});

it.each([
  ['bench', 'bench', 0],
  ['ben', 'bench', 0],
  ['be', 'bench', 0.3],
  ['bnech', 'bench', 0.2],
  ['benxh', 'bench', 0.2],
  ['sqaut', 'squats', 2 / 6],
  ['', 'bench', Infinity],
  ['kettlebells', 'row', 8 / 11],
])('scores "%s" for "%s" at %d', (typed, word, score) => {
  expect(computeTokenCorrectionScore(typed, word)).toBeCloseTo(score);
});
