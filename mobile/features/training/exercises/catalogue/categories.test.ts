/*
 * Checks order and labels with a small set of tags. "Push Day" becomes "Push", a tag without a
 * name shows its code, and a tag that is no category is left out. The built-in table must supply
 * all ten usual shelves.
 */
import { expect, test } from 'vitest';
import { getAllDududaruCategories, getDududaruCategories } from './categories';

const category = (exerciseTagCode: string, exerciseTagName?: string) => ({
  exerciseTagCode,
  isCategory: true,
  ...(exerciseTagName && { exerciseTagName }),
});

test('the usual shelves come first under their short names, the others by name', () => {
  const tags = [
    category('YOGA', 'Yoga & Breath'),
    category('WARMUP', 'Warm-Up'),
    category('PUSH_SPLIT', 'Push Day'),
    category('CARDIO'),
    { exerciseTagCode: 'ABS_CORE', isCategory: false },
  ];
  expect(getAllDududaruCategories(tags).map(({ label }) => label.source)).toEqual([
    'Push',
    'Yoga',
    'CARDIO',
    'Warm-Up',
  ]);
  expect(getDududaruCategories().priority).toHaveLength(10);
});
