import { expect, test } from 'vitest';
import { normalizeMealSlot, resolveMealSlot } from './importMealSlot.ts';
import {
  detectDateOrder,
  parseDateLoose,
  parseNumberLoose,
  parseTimeToMinutes,
  splitAmount,
} from './looseValues.ts';
import { type ParsedEntry, parseDiary } from './parseExport.ts';
import { readDiaryTable } from './readDiaryTable.ts';
import { toImportChunks } from './toImportChunks.ts';

test.each([
  ['Snacks / Other', 'SNACK', null],
  ['Snack 2', 'SNACK', null],
  ['Breakfast1', 'BREAKFAST', null],
  [' ', 'SNACK', null],
  [' Pre-workout ', 'CUSTOM', 'Pre-workout'],
  ['M'.repeat(60), 'CUSTOM', 'M'.repeat(40)],
])('the meal "%s" is %s', (name, mealSlot, customSlotName) =>
  expect(normalizeMealSlot(name)).toEqual({ mealSlot, customSlotName }),
);

test.each([
  ['', 659, 'BREAKFAST'],
  ['', 660, 'LUNCH'],
  ['', 1319, 'DINNER'],
  ['', 1320, 'SNACK'],
  ['', undefined, 'SNACK'],
  ['Dinner', 480, 'DINNER'],
])('a meal "%s" at minute %s is %s', (name, minutes, slot) =>
  expect(resolveMealSlot(name, minutes).mealSlot).toBe(slot),
);

test.each([
  ['2024-03-09', '2024-03-09'],
  ['2024-03-09 18:30', '2024-03-09'],
  ['3/9/24', '2024-03-09'],
  ['9 Mar 2024', '2024-03-09'],
  ['Saturday, March 9, 2024', '2024-03-09'],
  ['2/30/2024', undefined],
  ['today', undefined],
])('"%s" is the day %s', (text, day) => expect(parseDateLoose(text, 'mdy')).toBe(day));

test.each([
  [['1/2/2024', '3/4/2024'], 'mdy', true],
  [['1/2/2024', '13/2/2024'], 'dmy', false],
  [['1/2/2024', '2/13/2024'], 'mdy', false],
  [['01.02.2024'], 'dmy', false],
  [['3/3/2024'], 'mdy', false],
  [['2024-01-02', ''], 'mdy', false],
])('days like %j are read as %s, open: %s', (texts, order, ambiguous) =>
  expect(detectDateOrder(texts)).toEqual({ order, ambiguous }),
);

test.each([
  ['1,234.5 kcal', 1234.5],
  ['1.234,5', 1234.5],
  ['12,5 g', 12.5],
  ['1,234', 1234],
  ['0,125', 0.125],
  ['-300', -300],
  ['none', undefined],
])('"%s" is the number %s', (text, value) => expect(parseNumberLoose(text)).toBe(value));

test.each([
  ['7:05 PM', 1145],
  ['12:10 am', 10],
  ['2024-03-09 18:30:00', 1110],
  ['7 pm', 1140],
  ['25:00', undefined],
  ['2024-03-09', undefined],
])('"%s" is minute %s', (text, minutes) => expect(parseTimeToMinutes(text)).toBe(minutes));

test.each([
  ['150 g', { quantity: 150, unit: 'g', grams: 150 }],
  ['1.50 cup', { quantity: 1.5, unit: 'cup' }],
  ['2 slices (60 g)', { quantity: 2, unit: 'slices', grams: 60 }],
  ['some', {}],
])('the amount "%s" is split', (text, amount) => expect(splitAmount(text)).toEqual(amount));

const read = (...lines: string[]) => parseDiary(readDiaryTable(lines.join('\n')));

test.each([
  [
    'cronometer',
    'Day,Time,Group,Food Name,Amount,Energy (kcal),Protein (g),Carbs (g),Fat (g),Fiber (g)',
    '2024-03-09,07:30,,"Oats, rolled",50.00 g,190,6.5,33,3.5,5',
    { mealSlot: 'BREAKFAST', name: 'Oats, rolled', quantityGrams: 50, fiberG: 5, loggedAtMinutes: 450 },
  ],
  [
    'loseit',
    'Date,Name,Icon,Type,Quantity,Units,Calories,Deleted,Fat (g),Protein (g),Carbohydrates (g)',
    '03/09/2024,Rice,Rice,Lunch,150,Grams,195,no,0.4,4,42',
    { mealSlot: 'LUNCH', quantityGrams: 150, servingUnit: 'Grams', carbG: 42, fiberG: null },
  ],
  [
    'myfitnesspal',
    'Date,Meal,Calories,Fat (g),Carbohydrates (g),Fiber,Protein (g)',
    '2024-03-09,Dinner,640,20,70,8,35',
    { mealSlot: 'DINNER', name: 'Dinner', kcal: 640, fiberG: 8 },
  ],
  [
    'mynetdiary',
    'Date & Time,Meal,Name,Amount,Calories,"Total Fat, g","Total Carbs, g","Protein, g"',
    '2024-03-09 19:10,,Soup,1 bowl,210,9,27,5',
    { mealSlot: 'DINNER', servingUnit: 'bowl', fatG: 9, proteinG: 5 },
  ],
  ['generic', 'date;food;kcal', '9.3.2024;Apfel;52,5', { mealSlot: 'SNACK', name: 'Apfel', kcal: 52.5 }],
  [
    'generic',
    'Date,Food,Grams,Calories',
    '2024-03-09,Rice,150,195',
    { quantityGrams: 150, servingUnit: 'g' },
  ],
  [
    'generic',
    'Date,Food,Serving,Grams,Calories',
    '2024-03-09,Rice,1 cup,158,205',
    { quantityGrams: 158, servingQuantity: 1, servingUnit: 'cup' },
  ],
])('an export of %s is known by its columns', (source, headers, row, entry) => {
  const diary = read(headers, row);
  expect(diary).toMatchObject({ source, skippedRowCount: 0 });
  expect(diary?.entries).toMatchObject([{ entryDate: '2024-03-09', ...entry }]);
});

test('rows that are no food are left out and counted, and food without energy stays', () => {
  const diary = read(
    'Date,Name,Type,Quantity,Units,Calories,Deleted',
    '3/9/2024,Water,Snacks,1,cup,0,',
    '3/9/2024,Cake,Snacks,1,slice,300,TRUE',
    '3/9/2024,Bread,Snacks,1,slice,,',
    '3/9/2024,Running,Exercise,30,Minutes,-310,',
    ',Bread,Snacks,1,slice,90,',
  );
  expect(diary?.entries.map(({ name }) => name)).toEqual(['Water']);
  expect(diary).toMatchObject({ skippedRowCount: 4, dateOrderAmbiguous: true });
  expect(read('Exercise,Minutes', 'Running,30')).toBeUndefined();
});

const eaten = (entryDate: string, more: Partial<ParsedEntry> = {}): ParsedEntry => ({
  entryDate,
  mealSlot: 'LUNCH',
  customSlotName: null,
  name: 'Rice',
  kcal: 195,
  proteinG: 4,
  carbG: 42,
  fatG: 0,
  fiberG: null,
  quantityGrams: 150,
  servingQuantity: null,
  servingUnit: null,
  ...more,
});

test('a day is never split between two requests, and its foods keep their order', () => {
  const days = ['2024-03-09', '2024-03-10', '2024-03-09', '2024-03-11', '2024-03-09'];
  const chunks = toImportChunks(
    [...days.map((day) => eaten(day)), eaten('2024-03-11', { loggedAtMinutes: 5 })],
    4,
  );
  expect(chunks.map((chunk) => chunk.map(({ entryDate }) => entryDate.slice(-2)).join(' '))).toEqual([
    '09 09 09 10',
    '11 11',
  ]);
  const times = chunks.flat().map(({ loggedAt }) => new Date(loggedAt).toTimeString().slice(0, 8));
  expect(times).toEqual(['13:00:00', '13:00:01', '13:00:02', '13:00:00', '13:00:00', '00:05:00']);
});
