import type { ImportedEntry } from '@corvanta/shared/src/food/diary-import/DiaryImport';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';

const OWN_UNITS = new Map([
  ['gram', 'g'],
  ['ounce', 'oz'],
  ['fluid ounce', 'fl oz'],
  ['milliliter', 'ml'],
  ['tablespoon', 'tbsp'],
  ['teaspoon', 'tsp'],
  ['each', 'piece'],
]);

/** Other apps count "Grams" and "Cups", where ours keeps "g" and "cup". */
function toOwnUnit(unit: string | null | undefined): string | null {
  if (!unit) return null;
  const one = unit.toLowerCase().replace(/(?<=ch|sh|ss|x)es$|(?<!s)s$/, '');
  return OWN_UNITS.get(one) ?? one;
}

/** An entry of another app's diary as ours keeps it. */
export function toImportedDiaryEntry(diaryEntryId: string, entry: ImportedEntry): DiaryEntry {
  const { entryDate, mealSlot, customSlotName, quantityGrams, servingQuantity, servingUnit, loggedAt, note } =
    entry;
  const { name, brand, kcal, proteinG, carbG, fatG, fiberG } = entry;
  return {
    diaryEntryId,
    entryDate,
    mealSlot,
    ...(customSlotName && { customSlotName }),
    quantityGrams: quantityGrams ?? 0,
    servingQuantity: servingQuantity ?? null,
    servingUnit: toOwnUnit(servingUnit),
    macroSnapshot: {
      name,
      ...(brand && { brand }),
      kcal,
      proteinG,
      carbG,
      fatG,
      ...(typeof fiberG === 'number' && { fiberG }),
    },
    loggedVia: 'IMPORT',
    loggedAt,
    ...(note && { note }),
  };
}

/**
 * Tells for one entry after another whether the diary has it already. Two equal ones are two helpings: both are new to a
 * diary without them, and one of them to a diary with one.
 */
export function countHelpings(diary: readonly DiaryEntry[]): (entry: DiaryEntry) => boolean {
  const left = new Map<string, number>();
  for (const entry of diary) left.set(helpingKey(entry), (left.get(helpingKey(entry)) ?? 0) + 1);
  return (entry) => {
    const count = left.get(helpingKey(entry)) ?? 0;
    if (count > 0) left.set(helpingKey(entry), count - 1);
    return count > 0;
  };
}

/** Without its amount, which an earlier import may not have read. */
const helpingKey = ({ entryDate, mealSlot, macroSnapshot }: DiaryEntry) =>
  JSON.stringify([entryDate, mealSlot, macroSnapshot?.name, macroSnapshot?.kcal]);
