import type { Phrase } from '../../localization/phrase.ts';
import { OZ_G } from './foodLineSpec.ts';
import type { FoodLineSpec, MealLine, MealLineSpec } from './MealLine.ts';
import { scaleSnapshot } from './scaleSnapshot.ts';
import { servingText } from './servingText.ts';

const GRAMS_OF = { g: 1, oz: OZ_G };

type Counted<Spec> = Spec & { quantity: number };

/** Grams of a whole line. A line in grams may be 150 units of one gram, or one unit of 150. */
export const gramsOf = ({ servingGrams, quantity }: Counted<FoodLineSpec>) => servingGrams * quantity;

/** The calories of a whole line. */
export const itemKcal = (line: MealLine): number =>
  line.kind === 'food'
    ? (scaleSnapshot(line.food, gramsOf(line)).kcal ?? 0)
    : line.perUnit.kcal * line.quantity;

/** How much of it a line holds: "150 g", "2 slices". */
export function lineText(line: Counted<MealLineSpec>): Phrase {
  if (line.kind !== 'food') return servingText(line.quantity, 'serving');
  const { unit, servingLabel, quantity } = line;
  return unit === 'serving'
    ? servingText(quantity, unit, servingLabel)
    : servingText(gramsOf(line) / GRAMS_OF[unit], unit);
}
