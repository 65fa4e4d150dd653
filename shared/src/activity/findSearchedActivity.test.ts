import { expect, test } from 'vitest';
import { findSearchedActivity } from './findSearchedActivity.ts';

test.each([
  ['Running', 'run'],
  ['cycling', 'ride'],
  ['kayak', 'kayaking'],
  ['standing', undefined],
  ['mountain climber', undefined],
  ['monster walk', undefined],
  ['rowing', undefined],
  ['', undefined],
])('among exercises, "%s" is a search for %s', (search, id) => {
  expect(findSearchedActivity(search)?.id).toBe(id);
});
