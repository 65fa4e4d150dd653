/*
 * Checks the place arithmetic on cells of unequal size, which begin at 0, 40, 240 and 300 and end
 * at 340.
 */
import { expect, test } from 'vitest';
import { nearestPlace, startAtPlace, startBeside, startsOf } from './cellPlaces';

/** A heading, a tall card, a low one and another heading. */
const starts = startsOf([40, 200, 60, 40]);

test.each([
  [1, 1, 40],
  [2, 0, 0],
  [0, 2, 260],
  [1, 3, 140],
])('cell %i, taken to place %i, begins at %i', (from, place, start) => {
  // Moving back takes the start of the place itself. Moving on subtracts the cell's own size: cell
  // 1 at place 3 begins at 340 - 200 = 140.
  expect(startAtPlace(place, from, starts)).toBe(start);
});

test('the others close the gap and make room', () => {
  const beside = (from: number, target: number) =>
    [0, 1, 2, 3]
      .filter((index) => index !== from)
      .map((index) => startBeside(index, { from, target }, starts));
  expect(beside(1, 1)).toEqual([0, 240, 300]);
  expect(beside(1, 3)).toEqual([0, 40, 100]);
  expect(beside(3, 0)).toEqual([40, 80, 280]);
});

test.each([
  ['a low cell passes a tall one when it has gone half of its way', 2, 141, 2],
  ['and not before that it is nearer', 2, 139, 1],
  ['far above everything it is the first', 2, -500, 0],
  ['far below everything it is the last', 0, 9000, 3],
])('%s', (_, from, start, place) => {
  // Cell 2 begins at 240, or at 40 in place 1, so the halfway point is 140.
  expect(nearestPlace(start, from, starts)).toBe(place);
});
