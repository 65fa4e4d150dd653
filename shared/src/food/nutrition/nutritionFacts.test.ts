import { expect, test } from 'vitest';
import { computeDailyValues, FDA_DAILY_VALUES } from './dailyValues.ts';
import type { DiaryEntry } from './diary/DiaryEntry.ts';
import { entryEnrichmentDisplay, isEstimatedField } from './enrichment.ts';

test('daily values follow the plan, and what it leaves open grows with its energy', () => {
  expect(computeDailyValues({ dailyKcal: 2500, carbG: 0 })).toEqual({
    ...FDA_DAILY_VALUES,
    personalized: true,
    kcal: 2500,
    fatG: 97.5,
    carbG: 343.75,
    saturatedFatG: 25,
    fiberG: 35,
  });
  expect(computeDailyValues({ dailyKcal: 2500, fatG: 60, proteinG: 150 })).toMatchObject({
    fatG: 60,
    proteinG: 150,
  });
  for (const dailyKcal of [0, -1, Number.NaN, null])
    expect(computeDailyValues({ dailyKcal })).toBe(FDA_DAILY_VALUES);
});

const now = Date.parse('2026-03-20T12:00:00Z');
const rice: DiaryEntry = {
  diaryEntryId: 'a',
  entryDate: '2026-03-20',
  mealSlot: 'LUNCH',
  foodItemId: 'rice',
  loggedAt: '2026-03-20T11:00:00Z',
  macroSnapshot: { kcal: 100, sugarG: 1, saturatedFatG: 0 },
};
const described: DiaryEntry = {
  ...rice,
  foodItemId: null,
  quantityGrams: 100,
  macroSnapshot: { name: 'Stew' },
};

test.each<[string, DiaryEntry | null, string | null]>([
  ['nothing', null, null],
  ['a food without fiber and sodium', rice, 'pending fiberG sodiumMg'],
  ['an old one', { ...rice, loggedAt: '2026-03-01T11:00:00Z' }, null],
  ['one of an unknown time', { ...rice, loggedAt: 'then' }, 'pending fiberG sodiumMg'],
  [
    'an estimated one',
    { ...rice, macroSnapshot: { enrichment: 'enriched', enrichedFields: ['sugarG', 'kcal'] } },
    'estimated sugarG',
  ],
  [
    'one with other estimates',
    { ...rice, macroSnapshot: { enrichment: 'enriched', enrichedFields: ['kcal'] } },
    null,
  ],
  ['one that nobody knows', { ...rice, macroSnapshot: { enrichment: 'unavailable' } }, null],
  ['a described food', described, 'pending fiberG sugarG saturatedFatG sodiumMg'],
  ['typed calories', { ...described, quickAddMacros: { kcal: 100 } }, null],
  ['typed calories of before', { ...described, loggedVia: 'QUICK_ADD' }, null],
])('%s', (_what, entry, expected) => {
  const display = entryEnrichmentDisplay(entry, now);
  const told =
    display && [display.kind, ...(display.kind === 'pending' ? display.missing : display.fields)].join(' ');
  expect(told).toBe(expected);
});

test('only what the server estimated counts as estimated', () => {
  const snapshot = { enrichment: 'enriched', enrichedFields: ['sugarG'] };
  expect([isEstimatedField(snapshot, 'sugarG'), isEstimatedField(snapshot, 'fiberG')]).toEqual([true, false]);
  expect(isEstimatedField({ ...snapshot, enrichment: 'unavailable' }, 'sugarG')).toBe(false);
});
