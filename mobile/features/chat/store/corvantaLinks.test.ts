import { expect, test } from 'vitest';
import { readBook } from '../../../../server/src/chat/questions/readBook';
import { findCorvantaLinks, isBareLinkMessage } from './corvantaLinks';

const SITE = 'https://corvanta.example';

test.each([
  ['/p/strong-5x5', 'program', 'strong-5x5'],
  ['/recipes/mia/turkey-chili?ref=noah', 'recipe', 'turkey-chili'],
  ['/post/p%C3%A9ter/17', 'post', '17'],
  ['/run-plan?plan=abc', 'runPlan', 'abc'],
  ['/run-plan', 'runPlan', ''],
  ['/nutrition-goals', 'nutritionGoals', ''],
  ['/profile/edit', 'page', 'profile/edit'],
  ['/my-coach?order=17', 'payment', '17'],
  ['/ps/AB12CD', 'train', 'AB12CD'],
  ['/@mia', 'profile', '@mia'],
])('%s leads to a %s', (path, kind, identifier) => {
  const [link] = findCorvantaLinks(`Look: ${SITE}${path}.`);
  expect(link).toEqual({ target: { kind, identifier }, url: `${SITE}${path}` });
});

test('every page that the coach’s answers lead to has a card', () => {
  const pages = [...readBook().values()].flatMap(({ page }) => page ?? []);
  expect(pages.filter((page) => findCorvantaLinks(`${SITE}/${page}`).length === 0)).toEqual([]);
});

test('other addresses lead to nothing of ours, however they look', () => {
  for (const url of [
    'https://elsewhere.example/p/1',
    `${SITE}.evil.example/p/1`,
    `https://user@evil.example/${SITE}/p/1`,
    `${SITE}/`,
    `${SITE}/privacy`,
    `${SITE}/constructor/1`,
  ]) {
    expect(findCorvantaLinks(url)).toEqual([]);
  }
});

test('a message may be nothing but a link', () => {
  const url = `${SITE}/w/1`;
  const [first, second] = findCorvantaLinks(`${url} ${SITE}/w/2`);
  expect(second?.target.identifier).toBe('2');
  expect(first && [` ${url}\n`, `See ${url}`].map((text) => isBareLinkMessage(text, first))).toEqual([
    true,
    false,
  ]);
});
