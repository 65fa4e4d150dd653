import { expect, test } from 'vitest';
import { recipeLink, sharedAuthor } from './recipeShare';

test('a link names the author as they are called, and a recipe without one all the same', () => {
  expect(recipeLink({ creatorProfile: { userName: 'a b/c' } }, 'öl?')).toMatch(
    /\/recipes\/a%20b%2Fc\/%C3%B6l%3F$/,
  );
  expect(recipeLink({}, 'soup')).toMatch(/\/recipes\/recipe\/soup$/);
  expect(sharedAuthor({ creatorProfile: { displayName: ' ', userName: 'mia' }, authorName: ' Mia ' })).toBe(
    'Mia',
  );
  expect(sharedAuthor({ creatorProfile: { userName: 'mia' } })).toBe('mia');
  expect(sharedAuthor({})).toBeUndefined();
});
