/*
 * Checks outlining and shrinking on pictures made by hand, with single pixels set so that a wrong
 * offset shows at once.
 */
import { expect, test } from 'vitest';
import { REVURU_FRAME } from './geometry.ts';
import { outlined, Pix, spritePixels } from './pix.ts';

const [INK, LINE] = [0xff112233, 0xff000000];

test('an outline goes once around a shape, and not beyond the picture', () => {
  const data = new Uint32Array(16);
  data[0] = INK;
  const { data: drawn } = outlined(new Pix(4, 4, data), LINE);
  expect([...drawn].map((word) => (word === INK ? 'x' : word === LINE ? 'o' : '.')).join('')).toBe(
    'xo..oo..........',
  );
});

test('takes the middle of each enlarged pixel, and refuses what is no pet', () => {
  const { width, height } = REVURU_FRAME;
  const words = new Uint32Array(width * 2 * height * 2);
  // At twice the size the middle of the first square is column 1 of row 1, not its corner.
  words[width * 2 + 1] = INK;
  const bytes = new Uint8Array(words.buffer);
  expect(spritePixels(bytes, width * 2, height * 2)?.data[0]).toBe(INK);
  // Refused in turn: a scale that isn't whole, a height scaled differently, and data one pixel
  // short.
  expect(spritePixels(bytes, width * 2.5, height * 2)).toBeNull();
  expect(spritePixels(bytes, width * 2, height)).toBeNull();
  expect(spritePixels(bytes.subarray(4), width * 2, height * 2)).toBeNull();
});
