import { expect, test } from 'vitest';
import { diaryFilesOf } from './readPickedFile';

test.each([
  [['Nutrition-Summary.csv', 'Exercise-Summary.csv', 'Measurement-Summary.csv'], [0]],
  [['readme.txt', 'export/data.CSV'], [1]],
  [['exercises.csv'], []],
  [['servings.csv', 'Food Diary.csv'], [1]],
])('of %j the diary is %j', (paths, places) => expect(diaryFilesOf(paths)).toEqual(places));
