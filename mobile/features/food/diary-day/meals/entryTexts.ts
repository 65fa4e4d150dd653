import { dishName, type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { servingText } from '@corvanta/shared/src/food/nutrition/servingText';

export function entryName({ macroSnapshot, note }: DiaryEntry): Phrase {
  const name = macroSnapshot?.name || note;
  return name ? dishName(name) : phrase('Food');
}

/** How much was eaten, as it was entered. Typed calories have no amount. */
export function entryAmount({ servingQuantity, servingUnit, quantityGrams }: DiaryEntry): Phrase | null {
  if (servingQuantity && servingUnit) return servingText(servingQuantity, servingUnit);
  return quantityGrams ? servingText(quantityGrams, 'g') : null;
}
