/*
 * Applies each word in turn to what the one before left, moving calories along with fat and sugar.
 * Unknown words change nothing, nor does any word when the calories are unknown.
 */
import type { NutrientPanel } from '../nutrition/nutrients.ts';
import { ownValue } from '../../utils/ownValue.ts';
import { CHANGES } from './changes.table.ts';

const FAT_KCAL = 9;
const SUGAR_KCAL = 4;

/** What 100 g of a food contain as somebody says that it was: without fat, or fried. */
export const changePanel = (panel: NutrientPanel, words: readonly string[] = []): NutrientPanel =>
  words.reduce((before, word) => {
    const { fat = 1, sugar = 1, addedFat = 0 } = ownValue(CHANGES, word) ?? {};
    const { kcal, carbG, fatG, sugarG, saturatedFatG } = before;
    if (kcal === null || (fat === 1 && sugar === 1 && addedFat === 0)) return before;
    // Negative when fat is added: "fried" gives 0 - 8 = -8, so calories rise by 72. Unknown fat
    // counts as 0 here but stays null in the panel.
    const lessFat = (fatG ?? 0) * (1 - fat) - addedFat;
    const lessSugar = (sugarG ?? 0) * (1 - sugar);
    return {
      ...before,
      kcal: Math.max(0, kcal - lessFat * FAT_KCAL - lessSugar * SUGAR_KCAL),
      fatG: fatG === null ? null : fatG - lessFat,
      saturatedFatG: saturatedFatG === null ? null : saturatedFatG * fat,
      carbG: carbG === null ? null : Math.max(0, carbG - lessSugar),
      sugarG: sugarG === null ? null : sugarG - lessSugar,
    };
  }, panel);
