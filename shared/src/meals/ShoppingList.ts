export interface ShoppingList {
  shoppingListId: string;
  title?: string;
  updatedAt?: string;
}
