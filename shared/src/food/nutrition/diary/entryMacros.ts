import type { DiaryEntry } from './DiaryEntry.ts';
import type { NutrientKey } from '../nutrients.ts';

/** What was eaten. */
export type EntryMacros = Record<NutrientKey, number>;

export const noMacros = (): EntryMacros => ({
  kcal: 0,
  proteinG: 0,
  carbG: 0,
  fatG: 0,
  fiberG: 0,
  sugarG: 0,
  saturatedFatG: 0,
  sodiumMg: 0,
});

type Eaten = Pick<DiaryEntry, 'macroSnapshot' | 'quickAddMacros'>;

/** The nutrients of an entry, to be added up. What is unknown adds nothing. */
export function entryMacros({ macroSnapshot, quickAddMacros }: Eaten): EntryMacros {
  const eaten: Partial<Record<keyof EntryMacros, unknown>> = macroSnapshot ?? quickAddMacros ?? {};
  return {
    kcal: toAmount(eaten.kcal),
    proteinG: toAmount(eaten.proteinG),
    carbG: toAmount(eaten.carbG),
    fatG: toAmount(eaten.fatG),
    fiberG: toAmount(eaten.fiberG),
    sugarG: toAmount(eaten.sugarG),
    saturatedFatG: toAmount(eaten.saturatedFatG),
    sodiumMg: toAmount(eaten.sodiumMg),
  };
}

// Entries also come from other devices and from the phone's health platform.
const toAmount = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0);

/** Adds to the first, for sums over thousands of entries. */
export function addMacros(sum: EntryMacros, more: EntryMacros) {
  sum.kcal += more.kcal;
  sum.proteinG += more.proteinG;
  sum.carbG += more.carbG;
  sum.fatG += more.fatG;
  sum.fiberG += more.fiberG;
  sum.sugarG += more.sugarG;
  sum.saturatedFatG += more.saturatedFatG;
  sum.sodiumMg += more.sodiumMg;
}
