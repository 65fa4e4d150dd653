import { expect, test } from 'vitest';
import { traceAlphaContour } from './traceAlphaContour.ts';

/** A picture of letters: what isn't a blank is opaque. */
function toPixels(rows: readonly string[]) {
  const letters = rows.join('');
  return Uint8Array.from({ length: letters.length * 4 }, (_, at) => (letters[at >> 2] === ' ' ? 0 : 255));
}

test('the largest area gets one line around it, whatever holes it has', () => {
  const rows = ['#         ', '   ###### ', '   ##  ## ', '   ##  ## ', '   ###### ', '          '];
  expect(traceAlphaContour(toPixels(rows), 10, 6)).toEqual([
    [0.9, 0.1667],
    [0.9, 0.8333],
    [0.3, 0.8333],
    [0.3, 0.1667],
  ]);
  expect(traceAlphaContour(toPixels(['   ', '   ']), 3, 2)).toEqual([]);
});
