import {
  type ShoppingAisleEnum,
  shoppingAisleEnum,
} from '@corvanta/shared/src/api/valueSets/shoppingAisleEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ShoppingLine } from '@corvanta/shared/src/food/meals/ShoppingList';

export const AISLE_NAMES: Record<ShoppingAisleEnum, Phrase> = {
  PRODUCE: phrase('Fruit and vegetables'),
  DAIRY: phrase('Dairy and eggs'),
  MEAT_FISH: phrase('Meat and fish'),
  BAKERY: phrase('Bakery'),
  FROZEN: phrase('Frozen'),
  PANTRY: phrase('Pantry'),
  BEVERAGES: phrase('Drinks'),
  HOUSEHOLD: phrase('Household'),
  OTHER: phrase('Everything else'),
};

export type ShoppingRowItem =
  | { kind: 'aisle'; aisle: ShoppingAisleEnum }
  | { kind: 'line'; line: ShoppingLine; isFirst: boolean; isLast: boolean };

const AISLES = Object.values(shoppingAisleEnum);

/** The lines in the order in which people walk through a shop, each aisle under its name. */
export const toShoppingRows = (lines: readonly ShoppingLine[]): ShoppingRowItem[] =>
  AISLES.flatMap((aisle) => {
    const found = lines.filter((line) => line.aisle === aisle);
    if (found.length === 0) return [];
    return [
      { kind: 'aisle' as const, aisle },
      ...found.map((line, place) => ({
        kind: 'line' as const,
        line,
        isFirst: place === 0,
        isLast: place === found.length - 1,
      })),
    ];
  });
