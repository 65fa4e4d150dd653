import { expect, test } from 'vitest';
import { toRecipeChanges, toRecipeDraft } from './recipeDraft';

test('of a known recipe only what was changed is sent, so that what another phone has changed stays', () => {
  const soup = { recipeId: 'soup', servings: 2, ingredients: [{ name: 'Carrots', quantityGrams: 200 }] };
  const start = toRecipeDraft({ ...soup, name: 'Soup', description: null });
  expect(toRecipeChanges(start, { ...start, name: 'Hot soup ' }, 'soup')).toEqual({
    recipeId: 'soup',
    name: 'Hot soup',
  });
  expect(toRecipeChanges(start, { ...start, rows: [] }, 'soup')).toEqual({
    recipeId: 'soup',
    ingredients: [],
  });
});
