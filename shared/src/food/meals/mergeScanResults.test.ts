import { expect, it } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { mergeScanResults, toPantryItems, toReviewItem } from './mergeScanResults.ts';
import type { PantryScan, ScannedPantryItem } from './PantryScan.ts';

const milk = (quantity: number, unit: string | null, confidence: number) => ({
  name: 'Milk',
  quantity,
  unit,
  confidence,
});
const scan = (...items: ScannedPantryItem[]): PantryScan => ({
  resultType: 'pantry',
  title: 'Fridge',
  description: 'Cold',
  items,
  warnings: ['Blurred'],
});
const NO_FOOD: PantryScan = {
  resultType: 'not_pantry',
  title: 'A cat',
  items: [milk(1, 'l', 1)],
  warnings: ['Fur'],
};

const merge = (scans: PantryScan[], failed = 0) => {
  const { title, description, warnings, ...rest } = mergeScanResults(scans, failed);
  return {
    ...rest,
    texts: [title, description, ...warnings].map((text) => text && inEnglish(text)),
  };
};

it('leaves out photos without food, and says so', () => {
  expect(merge([NO_FOOD, scan(milk(1, 'l', 0.5))], 2)).toEqual({
    items: [milk(1, 'l', 0.5)],
    rejected: false,
    texts: [
      'Fridge',
      'Cold',
      'Blurred',
      '1 photo showed no food and was skipped.',
      '2 photos could not be analyzed.',
    ],
  });
  expect(merge([NO_FOOD, NO_FOOD, NO_FOOD])).toEqual({ items: [], rejected: true, texts: ['A cat', null] });
});

it('has a food that two photos show once, by the surer look at it', () => {
  const merged = merge([
    scan(milk(2, 'l', 0.6), { name: ' ' }),
    scan({ ...milk(1, 'l', 0.9), name: ' milk ' }),
  ]);
  expect(merged.items).toEqual([{ ...milk(2, 'l', 0.9), name: ' milk ' }]);
  expect(merged.texts).toEqual([
    'Pantry scan',
    'Merged from 2 photos.',
    'Blurred',
    'Ingredients spotted in more than one photo were merged.',
  ]);
  expect(merge([scan(milk(9, 'carton', 0.6)), scan(milk(1, 'l', 0.9))]).items).toEqual([milk(1, 'l', 0.9)]);
});

it.each([
  ['1,5', 1.5],
  ['', 0],
  ['some', 2],
  ['-1', 2],
])('stores an amount typed as "%s" as %s', (quantityText, quantity) => {
  const review = toReviewItem(milk(2, 'l', 0.9));
  expect(review.quantityText).toBe('2');
  const [stored] = toPantryItems([
    { ...review, quantityText },
    { ...review, included: false },
  ]);
  expect(stored).toEqual(milk(quantity, 'l', 0.9));
});
