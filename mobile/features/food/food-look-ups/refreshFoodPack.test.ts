import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wipeDevice } from '#/platform/storage/device.node';
import { FOOD_PACK } from './foodPack';

const HOUR = 3_600_000;
const { revision } = FOOD_PACK;
const packOf = (its: number) => ({ ...FOOD_PACK, revision: its });
const pointerTo = (its: number) => ({
  format: 'cvf-ontology-latest',
  revision: its,
  url: 'content://foodfacts/ontology/new.json',
});

let published: { pointer: unknown; pack: unknown };
let asked: string[];

/** The functions as a newly started app has them. */
async function startApp() {
  vi.resetModules();
  return { ...(await import('./refreshFoodPack')), ...(await import('./getFoodEngine')) };
}

beforeEach(() => {
  wipeDevice();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 2, 8) });
  asked = [];
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url);
    const answer = url.endsWith('latest.json') ? published.pointer : published.pack;
    return answer === undefined ? new Response(null, { status: 503 }) : Response.json(answer);
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('newer food knowledge is fetched, used, and there after a restart', async () => {
  published = { pointer: pointerTo(revision + 1), pack: packOf(revision + 1) };
  const first = await startApp();
  expect(await first.refreshFoodPack()).toBe(true);
  expect(first.foodEngineRevision()).toBe(revision + 1);
  expect(asked[1]).toMatch(/\/foodfacts\/ontology\/new\.json$/);

  const next = await startApp();
  expect(next.foodEngineRevision()).toBe(revision);
  await next.loadCachedFoodPack();
  expect(next.foodEngineRevision()).toBe(revision + 1);
});

test.each([
  ['of the same revision', pointerTo(revision), packOf(revision)],
  ['that is another one than was promised', pointerTo(revision + 2), packOf(revision + 1)],
  ['of another kind', pointerTo(revision + 1), { ...packOf(revision + 1), format: 'something' }],
  ['that cannot be fetched', pointerTo(revision + 1), undefined],
])('a pack %s is neither used nor kept', async (_, pointer, pack) => {
  published = { pointer, pack };
  const app = await startApp();
  expect(await app.refreshFoodPack()).toBe(false);
  expect(app.foodEngineRevision()).toBe(revision);
  const next = await startApp();
  await next.loadCachedFoodPack();
  expect(next.foodEngineRevision()).toBe(revision);
});

test('the host is asked twice a day, and again at once when it did not answer', async () => {
  published = { pointer: undefined, pack: undefined };
  const { refreshFoodPack } = await startApp();
  await refreshFoodPack();
  published = { pointer: pointerTo(revision), pack: undefined };
  await refreshFoodPack();
  vi.setSystemTime(Date.now() + 11 * HOUR);
  await refreshFoodPack();
  expect(asked).toHaveLength(2);
  await refreshFoodPack({ force: true });
  vi.setSystemTime(Date.now() + 12 * HOUR);
  await refreshFoodPack();
  expect(asked).toHaveLength(4);
});
