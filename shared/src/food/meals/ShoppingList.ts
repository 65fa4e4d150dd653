import type { ShoppingAisleEnum } from '../../api/valueSets/shoppingAisleEnum.generated.ts';

export interface ShoppingList {
  shoppingListId: string;
  title?: string;
  /** In the order shown. */
  items?: ShoppingLine[];
  /** The days of the meal plan that it was made for, as YYYY-MM-DD. The everyday list has none. */
  planWindowFrom?: string;
  planWindowTo?: string;
  createdAt?: string;
  updatedAt?: string;
}

export interface ShoppingLine {
  itemId: string;
  name: string;
  foodItemId?: string | null;
  quantity: number;
  unit: string | null;
  aisle: ShoppingAisleEnum;
  checked: boolean;
  /** The kitchen needs it, no meal does. */
  isStaple?: boolean;
}
