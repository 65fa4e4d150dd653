/*
 * Pins which names are read out of a photo answer of unknown shape, when a catalogue name counts
 * as a match for one of them, and how two lists of matches become one. The first two groups are
 * tables of input and expected result. The last test follows a server suggestion through its
 * mapping into the merge.
 */
import { expect, test } from 'vitest';
import {
  enrichPhotoMatches,
  mapSuggestionToExerciseListItem,
  matchesPhotoName,
  photoSearchNames,
} from './photoMatches.ts';

/**
 * "Curl" has too few words, "leg press" repeats the first line once normalised, and 7 is no
 * string. Seven names are left, and the limit of six drops "e row".
 */
const lines = [
  'Leg Press',
  'Curl',
  'Lat Pull-Down',
  'leg press',
  7,
  'A Row',
  'B Row',
  'C Row',
  'D Row',
  'E Row',
];

test.each([
  [{ mode: 'text', text: lines }, ['leg press', 'lat pull down', 'a row', 'b row', 'c row', 'd row']],
  [{ mode: 'image', exerciseName: 'Hack Squat' }, ['hack squat']],
  [{ mode: 'image', exerciseName: 'one two three four five six seven eight nine' }, []],
  [{ mode: 'text', text: 'Leg Press' }, []],
  [{ mode: 'video', exerciseName: 'Leg Press' }, []],
  [null, []],
])('the names in %j', (answer, names) => {
  expect(photoSearchNames(answer)).toEqual(names);
});

test.each([
  ['Incline Bench Press', 'bench press', true],
  ['Bench Press', 'incline bench press', false],
  ['Biceps Curl', 'curls biceps', true],
  ['Plank', 'plank', false],
])('"%s" for "%s": %s', (catalogueName, photoName, isMatch) => {
  expect(matchesPhotoName(catalogueName, photoName)).toBe(isMatch);
});

test('matches are merged by code, and nothing absent erases what is known', () => {
  const suggested = mapSuggestionToExerciseListItem({
    exercise: { exerciseCode: 'AB ', exerciseName: 'Row' },
  });
  expect(suggested).toEqual({ exerciseCode: 'AB ', exerciseName: 'Row' });
  const named = { exerciseCode: 'ab', exerciseName: 'Old', popularityRating: 5 };
  // The item without a code is dropped. A null replaces the rating of 5, because only undefined
  // counts as absent.
  expect(enrichPhotoMatches([named, {}], [{ ...suggested, popularityRating: null }])).toEqual([
    { exerciseCode: 'AB ', exerciseName: 'Row', popularityRating: null },
  ]);
});
