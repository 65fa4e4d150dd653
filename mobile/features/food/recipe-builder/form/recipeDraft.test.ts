/*
 * Checks two promises of a recipe draft: an edit sends the changed fields alone, and ingredient
 * keys let a kept draft be merged with a newer stored recipe.
 */
import { mergeChanges } from '@corvanta/shared/src/utils/mergeFields';
import { expect, test } from 'vitest';
import { toRecipeChanges, toRecipeDraft } from './recipeDraft';

test('of a known recipe only what was changed is sent, so that what another phone has changed stays', () => {
  const soup = { recipeId: 'soup', servings: 2, ingredients: [{ name: 'Carrots', quantityGrams: 200 }] };
  const start = toRecipeDraft({ ...soup, name: 'Soup', description: null });
  // The space after the name is trimmed before comparing, and servings and ingredients are left
  // out as unchanged.
  expect(toRecipeChanges(start, { ...start, name: 'Hot soup ' }, 'soup')).toEqual({
    recipeId: 'soup',
    name: 'Hot soup',
  });
  // An emptied list counts as a change and is sent as [].
  expect(toRecipeChanges(start, { ...start, rows: [] }, 'soup')).toEqual({
    recipeId: 'soup',
    ingredients: [],
  });
});

test('a kept draft finds its ingredients again where another phone has added some', () => {
  const leek = { name: 'Leek', quantityGrams: 200 };
  const carrots = { name: 'Carrots', quantityGrams: 200 };
  // Equal ingredients are told apart by counting: the keys are "Carrots 1" and "Carrots 2".
  const start = toRecipeDraft({ ingredients: [carrots, carrots] });
  const [first, ...others] = start.rows;
  const draft = { ...start, rows: [{ ...first, quantityGrams: 300 }, ...others] };
  const stored = toRecipeDraft({ ingredients: [leek, carrots, carrots] });
  const { rows } = mergeChanges<object>(start, stored, draft) as typeof start;
  expect(rows.map(({ name, quantityGrams }) => [name, quantityGrams])).toEqual([
    ['Leek', 200],
    ['Carrots', 300],
    ['Carrots', 200],
  ]);
});
