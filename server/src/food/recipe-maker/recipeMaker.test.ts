import { existsSync, readFileSync } from 'node:fs';
import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { RECIPE_PLATE_STYLE_OPTIONS } from '@corvanta/shared/src/food/meals/plateStyles';
import type { RecipePicture, RecipePreview } from '@corvanta/shared/src/food/meals/RecipePreview';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { DISHES } from '../../../../content/plates/dishes.table.ts';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { findDish, writeRecipe } from '../recipes/writeRecipe.ts';
import { writeWishedRecipe } from './writeWishedRecipe.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

test.each([
  ['chicken curry with rice', 'Chicken Curry', ['Chicken', 'White rice, dry', 'Coconut milk']],
  ['salmon rice bowl', 'Salmon and Rice Bowl', ['Salmon', 'Rice', 'Quinoa, dry']],
  ['something with tomatoes and feta', 'Tomato and Feta Bowl', ['Tomato', 'Feta', 'Quinoa, dry']],
  ['pizza', 'Mushrooms and Basil Pizza', ['Mushrooms', 'Basil', 'Mozzarella']],
])('"%s" becomes %s', (prompt, name, foods) => {
  const recipe = writeRecipe(prompt);
  expect(recipe?.name).toBe(name);
  const named = recipe?.ingredients?.map((ingredient) => ingredient.name);
  expect(named).toEqual(expect.arrayContaining(foods));
});

test('a dish is made of what the person eats, and of nothing raw', () => {
  const eater = { avoidFoods: ['Onions', 'Dairy', 'Gluten', 'Garlic', 'Tomatoes'] };
  const namesIn = (prompt: string) =>
    writeRecipe(prompt, 2, eater)?.ingredients?.map(({ name }) => name) ?? [];
  for (const prompt of ['pasta', 'curry', 'soup', 'salad', 'porridge', 'roast', 'stir fry']) {
    expect([prompt, ...refusedIn({ name: '', madeOf: namesIn(prompt) }, eater)]).toEqual([prompt]);
  }
  expect(namesIn('pasta with feta')).toContain('Feta'); // who asks for it gets it
  const [first] = writeRecipe('chicken salad')?.steps ?? [];
  expect(first).toMatchObject({
    text: expect.stringContaining('cooked through'),
    ingredientNames: ['Chicken'],
  });
});

test.each(['Chicken curry. Dietary restrictions: peanuts', 'no eggs, dairy, peanuts. Chicken curry'])(
  '“%s” has chicken and no peanuts',
  (wish) => expect(writeWishedRecipe(wish)?.name).toBe('Chicken Curry'),
);

test('whoever is pregnant gets the baked salmon that they ask for', () => {
  expect(writeWishedRecipe('baked salmon with potatoes, I’m pregnant')?.name).toBe('Roasted Salmon');
});

test('every dish can be written, and drawn on every plate', () => {
  for (const [dish, { words }] of Object.entries(DISHES)) {
    const [word = ''] = words.split(',');
    expect(findDish(word)).toBe(dish);
    const { ingredients = [], steps = [] } = writeRecipe(word, 3) ?? {};
    const used = new Set(steps.flatMap(({ ingredientNames = [] }) => ingredientNames));
    expect([dish, ...ingredients.map(({ name }) => name).filter((name) => !used.has(name))]).toEqual([dish]);
    for (const { value } of RECIPE_PLATE_STYLE_OPTIONS) {
      expect(existsSync(`content/media/dishes/${dish}-${value}.webp`)).toBe(true);
    }
  }
});

test('a photo is written down when it is known or explained, and a dish gets a cut-out picture', async () => {
  const { accessToken } = signedIn(server, 'mia');
  const post = <Data>(what: string, body: object) =>
    callApi<Data>(server, 'POST', `/admin/nutrition/recipes/${what}`, { accessToken, body });
  const fromPhoto = (photo: Buffer, userHint: string | null) =>
    post<RecipePreview>('generate-from-photo', {
      imageBase64: photo.toString('base64'),
      imageMimeType: 'image/jpeg',
      userHint,
      servings: 4,
    });
  const burger = await fromPhoto(readFileSync('content/media/plates/burger.jpg'), null);
  expect(burger.data).toMatchObject({ name: expect.stringContaining('Burger'), servings: 4 });
  expect((await fromPhoto(Buffer.from('?'), 'tomato soup')).data.name).toBe('Tomato Soup');
  expect((await fromPhoto(Buffer.from('?'), null)).status).toBe(422);
  expect((await post('generate', { prompt: 'qwrtz' })).status).toBe(422);

  const { data } = await post<RecipePicture>('generate-image', { name: 'Soup', plateStyle: 'no-plate' });
  expect(data).toMatchObject({ isSticker: true, mediaAssetId: expect.any(String) });
  expect((await fetch(data.fileUrl ?? '')).headers.get('content-type')).toBe('image/webp');
  expect((await post('generate-image', { name: 'Soup', plateStyle: 'gold' })).status).toBe(400);
});
