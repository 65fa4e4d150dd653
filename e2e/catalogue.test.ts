import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { signUp } from './signUp.ts';

const NAMES = [
  'Pull-Up',
  'Barbell Bench Press',
  'Dumbbell Biceps Curl',
  'Barbell Romanian Deadlift',
  'Plank',
];

/** Which of these exercises stands highest: a long list's rows lie in any order in the page. */
const topmost = (app: Page) =>
  app.evaluate((names) => {
    const places = [...document.querySelectorAll('div')].flatMap((row) => {
      const text = row.textContent ?? '';
      const isShown = row.childElementCount === 0 && names.includes(text) && row.getClientRects().length > 0;
      return isShown ? [{ text, top: row.getBoundingClientRect().top }] : [];
    });
    return places.sort((a, b) => a.top - b.top)[0]?.text;
  }, NAMES);

/** Since the page was loaded. */
const countDownloads = (app: Page) =>
  app.evaluate(
    () =>
      performance.getEntriesByType('resource').filter(({ name }) => name.includes('exerciseCache')).length,
  );

test('a fresh install gets the catalogue once, and finds exercises without the network', async ({
  app,
  phone,
  server,
}) => {
  await signUp(app, server, 'mia');
  await expect.poll(() => countDownloads(app)).toBe(1);
  await app.goto(`${server.url}/dududaru`);
  await app.getByText('Ab Wheel Rollout').waitFor();
  expect(await countDownloads(app)).toBe(0);

  await phone.setOffline(true);
  const search = app.getByPlaceholder('Search exercises');
  for (const [query, first] of [
    ['pullups', 'Pull-Up'],
    ['press bench', 'Barbell Bench Press'],
    ['dumbell curls', 'Dumbbell Biceps Curl'],
    ['bnech pres', 'Barbell Bench Press'],
    ['rdl', 'Barbell Romanian Deadlift'],
  ] as const) {
    await search.fill(query);
    await expect.poll(() => topmost(app)).toBe(first);
  }
});
