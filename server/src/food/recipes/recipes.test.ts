/*
 * Runs the recipe routes end to end against one started server, with Mia as the usual author, Leo
 * as somebody else and an administrator. The server and what is stored on it are shared by the
 * tests, so recipes of one test are still there in the next, and the test on public recipes counts
 * on one that was published before it. Requests go through `call`, or through `save` where only
 * the saved recipe matters. Where an answer can't show or set up enough, a test goes to the sync
 * rows or the account code through `server.context`.
 */
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { requireAccount } from '../../account/accounts.ts';
import { eraseAccount } from '../../account/deleteAccount.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

let server: RunningServer;
let mia: ReturnType<typeof signedIn>;
let leo: ReturnType<typeof signedIn>;
let admin: ReturnType<typeof signedIn>;

beforeAll(async () => {
  server = await start();
  mia = signedIn(server, 'mia');
  leo = signedIn(server, 'leo');
  admin = signedIn(server, 'ada', ['Admin']);
});
afterAll(() => server.close());

/**
 * A POST here makes a recipe, or edits one if the body has a `recipeId`. With an id behind it, the
 * path reads or deletes one recipe.
 */
const OWN = '/creator-profiles/me/nutrition/recipes';
type Known = Recipe & { recipeId: string };

/**
 * The default caller is looked up at each call, so it is the Mia whom `beforeAll` signed in. To
 * call as somebody else without a body, pass `undefined` in its place.
 */
const call = <Data = Known>(method: string, path: string, body?: unknown, { accessToken } = mia) =>
  callApi<Data>(server, method, path, { accessToken, body });
/**
 * Drops the status, so a test that expects a refusal has to use `call`.
 */
const save = async (body: object, caller = mia) => (await call('POST', OWN, body, caller)).data;

/**
 * The picture belongs to the caller, which matters because a recipe takes new pictures only from
 * its own author.
 */
async function upload(caller = mia) {
  const form = new FormData();
  form.append('file', new File(['dish'], 'dish.webp', { type: 'image/webp' }));
  return (await call<{ mediaAssetId: string }>('POST', '/media-assets', form, caller)).data.mediaAssetId;
}

/**
 * For two servings. Butter has no `foodItemId`, so its nutrients have to be found by name. Tests
 * spread this object and don't change it, since they share it.
 */
const soup = {
  name: 'Carrot Soup',
  servings: 2,
  ingredients: [
    { name: 'Carrots', quantityGrams: 400, foodItemId: 'food-carrots' },
    { name: 'Butter', quantityGrams: 20, displayQuantity: 1.5, displayUnit: 'tbsp' },
  ],
  instructions: [{ type: 'step', text: 'Boil it for 20 minutes.', ingredientNames: ['Carrots'] }],
  visibility: 'PRIVATE',
};

test('nutrients, allergens and diets follow from the ingredients', async () => {
  const saved = await save(soup);
  // (400 g of 41 kcal + 20 g of 717 kcal) / 2
  expect(saved.perServingNutrition).toMatchObject({ kcal: 153.7, fatG: 8.6 });
  // The macros of an ingredient are for its whole amount, not for a serving: 20 g of 717 kcal per
  // 100 g is 143.4.
  expect(saved.ingredients?.[1]?.macros?.kcal).toBe(143.4);
  expect(saved.rolledAllergens).toEqual(['MILK']);
  expect(saved.rolledDietFlags).toContain('Vegetarian');
  expect(saved.rolledDietFlags).not.toContain('Vegan');

  // One unknown food makes the sum unknown: null and not 0, and no diet is claimed for the dish.
  const odd = await save({ ...soup, ingredients: [{ name: 'Xyzzy', quantityGrams: 5 }] });
  expect(odd.perServingNutrition).toMatchObject({ kcal: null });
  expect(odd.rolledDietFlags).toEqual([]);
});

test('an edit keeps what it does not send, and a new first picture is no cut-out', async () => {
  const [first, second] = [await upload(), await upload()];
  const { recipeId } = await save({ ...soup, mediaAssetIds: [first], isStickerImage: true });
  // `isStickerImage` speaks of the first picture. Adding a second one behind it leaves the flag
  // alone, while the swap below puts another one first and clears it.
  const renamed = await save({ recipeId, name: 'Soup', cuisine: null, mediaAssetIds: [first, second] });
  expect(renamed).toMatchObject({ name: 'Soup', isStickerImage: true, instructions: soup.instructions });
  expect(await save({ recipeId, mediaAssetIds: [second, first] })).toMatchObject({ isStickerImage: false });
  expect((await call('POST', OWN, { recipeId, name: 'Mine' }, leo)).status).toBe(404);
  // Here the recipe is Mia's own, so the 404 is about Leo's picture.
  expect((await call('POST', OWN, { recipeId, mediaAssetIds: [await upload(leo)] })).status).toBe(404);
  expect((await call('POST', OWN, { ...soup, servings: -1 })).status).toBe(400);
});

test('devices are told when a recipe was changed, also of one that was copied', async () => {
  const before = new Date().toISOString();
  const { data: feed } = await call<Known[]>('GET', '/recipes/feed');
  const { data: copy } = await call('POST', `/recipes/${feed[0]?.recipeId}/bookmark`);
  const ids = [(await save(soup)).recipeId, copy.recipeId];
  // Read from the stored rows and not from the answers, as these rows are what the sync has to
  // offer to devices.
  const stored = openSyncRows(server.context).readAll(mia.userId, 'recipes');
  for (const recipeId of ids) {
    const updatedAt = stored.find((recipe) => recipe.recipeId === recipeId)?.updatedAt;
    expect(String(updatedAt) >= before).toBe(true);
  }
});

test('a private recipe is shown to nobody until it is shared, and a copy names where it came from', async () => {
  const { recipeId } = await save({ ...soup, name: 'Crème Soup' });
  // Somebody else gets a 404 and not a 403, so the answer doesn't tell that the recipe exists.
  expect((await call('GET', `/recipes/${recipeId}`, undefined, leo)).status).toBe(404);
  expect((await call('POST', `/recipes/${recipeId}/bookmark`, undefined, leo)).status).toBe(404);
  expect((await call('POST', `/recipes/${recipeId}/share`, undefined, leo)).status).toBe(404);

  const { data: shared } = await call('POST', `/recipes/${recipeId}/share`);
  // Sharing makes a recipe unlisted, not public: the link works, but the feed doesn't show it. The
  // slug loses its accent, from "Crème Soup" to `creme-soup`.
  expect(shared).toMatchObject({ visibility: 'UNLISTED', slug: 'creme-soup' });
  const { data: seen } = await call('GET', `/recipes/${shared.slug}`, undefined, leo);
  expect(seen).toMatchObject({ recipeId, creatorProfile: { userName: 'mia' } });

  // Both requests are under way at once, as after a double tap, and must still end in one copy.
  const copies = [1, 2].map(() => call('POST', `/recipes/${recipeId}/bookmark`, undefined, leo));
  const [copy, again] = (await Promise.all(copies)).map(({ data }) => data);
  expect(copy).toMatchObject({ originalRecipeId: recipeId, authorName: 'mia', visibility: 'PRIVATE' });
  expect(again?.recipeId).toBe(copy?.recipeId);
  expect(copy?.recipeId).not.toBe(recipeId);
});

test('what is published bears the name of who published it, and says whose recipe it began as', async () => {
  const { recipeId } = await save({ ...soup, visibility: 'UNLISTED' });
  const { data: copy } = await call('POST', `/recipes/${recipeId}/bookmark`, undefined, leo);
  expect(copy).toMatchObject({ authorName: 'mia', originalAuthorName: 'mia', isChangedCopy: false });
  // Two things change at once: other servings make it a changed copy, and the visibility publishes
  // it under Leo's name.
  const changed = { recipeId: copy.recipeId, servings: 4, visibility: 'PUBLIC' };
  expect(await save(changed, leo)).toMatchObject({
    creatorProfile: { userName: 'leo' },
    authorName: 'leo',
    originalAuthorName: 'mia',
    originalRecipeId: recipeId,
    isChangedCopy: true,
  });
  // Whoever keeps it has Leo's dish, not Mia's.
  const { data: kept } = await call('POST', `/recipes/${copy.recipeId}/bookmark`, undefined, admin);
  // A copy points to the recipe it was taken from, not to the first one in the chain.
  expect(kept).toMatchObject({ originalRecipeId: copy.recipeId, originalAuthorName: 'leo', servings: 4 });
});

test('an edit leaves the link alive that a recipe was shared by, and takes a public one back', async () => {
  const { recipeId } = await save(soup);
  await call('POST', `/recipes/${recipeId}/share`);
  // The recipe is unlisted by now, and an edit that sends `PRIVATE` must not break the link. After
  // it was `PUBLIC`, the same word does close it, as the last lines check.
  await save({ recipeId, name: 'Better soup', visibility: 'PRIVATE' });
  expect((await call('GET', `/recipes/${recipeId}`, undefined, leo)).data.name).toBe('Better soup');
  await save({ recipeId, visibility: 'PUBLIC' });
  await save({ recipeId, visibility: 'PRIVATE' });
  expect((await call('GET', `/recipes/${recipeId}`, undefined, leo)).status).toBe(404);
});

test('a copy has the nutrients of its original, also of what only the author has described', async () => {
  const food = { customFoodId: 'bar', name: 'My bar', per100g: { kcal: 400 } };
  // The food is stored for Mia alone. "Xyzzy" is the name that had no nutrients in the first test,
  // so the calories can come from nowhere else.
  openSyncRows(server.context).put(mia.userId, 'custom_foods', 'bar', JSON.stringify(food));
  const ingredients = [{ name: 'Xyzzy', quantityGrams: 50, customFoodId: 'bar' }];
  const { recipeId } = await save({ name: 'Bars', ingredients, visibility: 'PUBLIC' });
  const { data: copy } = await call('POST', `/recipes/${recipeId}/bookmark`, undefined, leo);
  // 50 g of 400 kcal per 100 g is 200 kcal, over 2 servings 100. Changing the servings makes the
  // server work it out again, now for Leo, who doesn't have the food.
  expect((await save({ recipeId: copy.recipeId, servings: 2 }, leo)).perServingNutrition?.kcal).toBe(100);
});

test('whoever has saved a recipe keeps it when its author leaves for good, without the name', async () => {
  // Somebody of her own, because the account is erased below and later tests still need Mia and
  // Leo.
  const nora = signedIn(server, 'nora');
  const { recipeId } = await save({ ...soup, visibility: 'PUBLIC' }, nora);
  const { data: copy } = await call('POST', `/recipes/${recipeId}/bookmark`, undefined, leo);
  expect(copy.originalAuthorName).toBe('nora');
  eraseAccount(server.context, requireAccount(server.context, nora.userId));
  const { data: kept } = await call('GET', `/recipes/${copy.recipeId}`, undefined, leo);
  expect(kept).toMatchObject({ name: copy.name, originalAuthorName: null, authorName: null });
});

test('all find the public recipes, by meal, diet or words', async () => {
  await save({ ...soup, name: 'Open Soup', visibility: 'PUBLIC', mealSlots: ['dinner'] });
  // The large page keeps the hits together, so that a test doesn't miss one on a second page.
  const find = async (query: string) =>
    (await call<Known[]>('GET', `/recipes/feed?pageSize=200&${query}`, undefined, leo)).data;
  // One word is in the name and the other in an ingredient. Leo's public "Carrot Soup" has carrots
  // too, but not "open", so both words must match.
  expect((await find('search=open+carrots')).map(({ name }) => name)).toEqual(['Open Soup']);
  const ofMia = `/creator-profiles/${mia.creatorProfileId}/nutrition/recipes`;
  const seen = (await call<Known[]>('GET', ofMia, undefined, leo)).data;
  // Newest first. "Bars" is from the test on custom foods, so this fails when run alone. Mia's
  // unlisted recipes, and the one she took back, must not be here.
  expect(seen.map(({ name }) => name)).toEqual(['Open Soup', 'Bars']);
  const vegan = await find('mealSlot=breakfast&diet=Vegan');
  // Without this, the loop below would pass on an empty list. The soups of these tests have
  // butter, so the hits have to come from the recipe library.
  expect(vegan.length).toBeGreaterThan(3);
  for (const recipe of vegan) expect(recipe.rolledAllergens).not.toContain('MILK');
});

test('only its owner cuts a dish out, and only administrators renew its photo', async () => {
  const { recipeId } = await save({ ...soup, mediaAssetIds: [await upload()] });
  // Each caller uploads a picture of their own, so Leo's 404 is about the recipe and not about the
  // picture.
  const cutOut = async (caller: typeof mia) =>
    call('POST', `/recipes/${recipeId}/sticker`, { mediaAssetId: await upload(caller) }, caller);
  const renew = (caller: typeof mia, replace: boolean) =>
    call('POST', `/recipes/${recipeId}/generate-photo`, { replace }, caller);
  expect((await cutOut(leo)).status).toBe(404);
  // The two empty objects only count: the cut-out and, behind it, the photo that was there.
  expect((await cutOut(mia)).data).toMatchObject({ isStickerImage: true, mediaAssets: [{}, {}] });
  expect((await renew(mia, true)).status).toBe(403);
  // The recipe has pictures, and without `replace` they are kept.
  expect((await renew(admin, false)).data).toEqual({ queued: false });
  expect((await renew(admin, true)).data).toEqual({ queued: true });
  // The new photo is no cut-out, so the flag has to go with the old picture.
  expect((await call('GET', `${OWN}/${recipeId}`)).data).toMatchObject({ isStickerImage: false });
});

test('a deleted recipe is gone, and so is one that was never there', async () => {
  const { recipeId } = await save(soup);
  expect((await call('DELETE', `${OWN}/${recipeId}`, undefined, leo)).status).toBe(404);
  expect((await call('DELETE', `${OWN}/${recipeId}`)).status).toBe(200);
  expect((await call('GET', `${OWN}/${recipeId}`)).status).toBe(404);
  // Deleting what isn't there succeeds, so a device may send the same deletion twice.
  expect((await call('DELETE', `${OWN}/unknown`)).status).toBe(200);
});
