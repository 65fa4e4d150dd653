import { expect, test } from 'vitest';
import { findNamedShelves } from './namedShelves';

test.each([
  ['quads', ['QUADS']],
  ['Glute', ['GLUTES_AND_HIPS']],
  ['calves', ['CALVES_SHINS']],
  ['core', ['CORE', 'ABS_CORE']],
  ['abs', ['ABS_CORE']],
  ['yoga', ['YOGA']],
  ['leg day', ['LEGS_SPLIT']],
  ['quad extension', []],
  ['bench', []],
  ['', []],
])('"%s" names %j', (search, codes) => {
  expect(findNamedShelves(search).map(({ code }) => code)).toEqual(codes);
});
