export interface Recipe {
  recipeId?: string;
  name?: string;
  visibility?: 'PUBLIC' | 'PRIVATE';
  updatedAt?: string;
}
