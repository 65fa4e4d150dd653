import { expect, test } from 'vitest';
import { buildPublicActivityUrl } from './buildPublicActivityUrl';

const shown = { fitnessActivityId: ' a1 ', showInFeed: true };

test.each([
  [shown, undefined, '/a/a1'],
  [{ ...shown, creatorProfile: { userName: 'sam b/c' } }, undefined, '/a/sam%20b%2Fc/a1'],
  [{ ...shown, creatorProfile: { userName: ' ' } }, 'mia & leo', '/a/a1?ref=mia%20%26%20leo'],
])('%j shared by %s is found at %s', (activity, refUsername, path) => {
  const link = buildPublicActivityUrl(activity, { origin: 'https://site.example', refUsername });
  expect(link).toBe(`https://site.example${path}`);
});

test('what its owner hides has no page', () => {
  expect(buildPublicActivityUrl({ ...shown, showInFeed: false })).toBeNull();
});
