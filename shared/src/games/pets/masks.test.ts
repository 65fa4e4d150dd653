/*
 * Checks the masks and cuts on tiny drawings whose results can be counted by hand. Drawings are
 * stamped from text, and masks are turned back into text, so that both can be compared by eye.
 */
import { expect, test } from 'vitest';
import { INK, stamp } from './art.ts';
import { BX, BY, CH, CW } from './geometry.ts';
import { chinOf, faceWindowOf, hatCut, liftFor, type Mask, socketsOf, tucked } from './masks.ts';
import type { Layer } from './packed.ts';
import { Pix } from './pix.ts';
import { rampOf } from './ramps.ts';

const red = rampOf('#FF0000');
const drawing = (art: string, x: number, y: number) => (picture: Pix) =>
  stamp(picture, art, x, y, { first: red, second: null });
/**
 * Reads a window of the mask, given in canvas coordinates, since the mask itself is one flat array
 * with CW places to a row.
 */
const maskText = (mask: Mask, [left, top, w, h]: [number, number, number, number]) =>
  Array.from({ length: h }, (_row, y) =>
    Array.from({ length: w }, (_column, x) => (mask[(top + y) * CW + left + x] ? 'x' : '.')).join(''),
  );

test('masks cover eyes with what they surround, a face without its corners, and no chin', () => {
  // The hole of two by two is filled as well, and the shape then grows by one pixel up, down and
  // sideways, but not diagonally.
  const ring = drawing('.22.\n2..2\n2..2\n.22.', 10, 10);
  expect(maskText(socketsOf(ring), [9, 9, 6, 6])).toEqual([
    '..xx..',
    '.xxxx.',
    'xxxxxx',
    'xxxxxx',
    '.xxxx.',
    '..xx..',
  ]);
  expect(maskText(faceWindowOf(drawing('22', 10, 10)), [9, 9, 4, 3])).toEqual(['.xx.', 'xxxx', '.xx.']);
  // The lower row has one pixel, at column 10. With a neighbour on each side, columns 9 to 11
  // reach down to row 12, the others to row 11.
  expect(maskText(chinOf(drawing('2222\n2', 10, 10)), [8, 8, 8, 6])).toEqual([
    '........',
    '.xxxxxx.',
    '.xxxxxx.',
    '.xxxxxx.',
    '.xxx....',
    '........',
  ]);
  const nothing = () => {};
  for (const make of [socketsOf, faceWindowOf, chinOf]) expect(make(nothing).includes(1)).toBe(false);
});

test('what is tucked behind something ends in a line, and leaves no slivers', () => {
  // A cut one pixel wide at column 10, through the canvas's full height.
  const mask = new Uint8Array(CW * CH);
  for (let y = 0; y < CH; y += 1) mask[y * CW + 10] = 1;
  const picture = new Pix(CW, CH);
  // Ten pixels stay to the left of the cut; the two to its right are too few.
  tucked(picture, mask, drawing('22222222\n22222222', 5, 5));
  expect([picture.get(8, 5), picture.get(9, 5), picture.get(10, 5), picture.get(11, 5)]).toEqual([
    red[1],
    INK,
    0,
    0,
  ]);
  // A single pixel is below the least size of a fragment, yet stays: nothing of it meets the mask,
  // so nothing is cut.
  tucked(picture, mask, drawing('2', 30, 5));
  expect(picture.get(30, 5)).toBe(red[1]);
});

test('a hat cuts hair along its outline, and rises on thick hair but never off the canvas', () => {
  const hat = (y: number): Layer => ({ z: 'headwear', at: [40, y], art: '2222222222\n2222222222' });
  // The hat spans columns 40 to 49. Column 20 lies beside it and takes the height of its nearest
  // end, row 30.
  const shows = hatCut({ id: 'cap', art: { layers: [hat(30)] } }, 'run', 43);
  expect([shows(45, 30), shows(45, 31), shows(20, 25), shows(20, 31), shows(20, 43)]).toEqual([
    false,
    true,
    false,
    true,
    true,
  ]);
  // Hair may stand 3 rows above BY before a hat rises, so 10 rows lift it by 7. A hat at row 4 can
  // rise by 4 at most, and hair at the box's edge doesn't count.
  const hair = (x: number, y: number): Layer => ({ z: 'hair', at: [x, y], art: '22' });
  expect(liftFor([hat(30)], undefined)).toBe(0);
  expect(liftFor([hat(30)], [hair(45, BY - 3)])).toBe(0);
  expect(liftFor([hat(30)], [hair(45, BY - 10)])).toBe(7);
  expect(liftFor([hat(4)], [hair(45, 0)])).toBe(4);
  expect(liftFor([hat(30)], [hair(BX, 0)])).toBe(0);
});
