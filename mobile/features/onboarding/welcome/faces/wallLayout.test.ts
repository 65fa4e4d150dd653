import { expect, test } from 'vitest';
import { layOutWall, slotOf } from './wallLayout';

const crowd = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ imageUrl: String(index), thumbHash: null }));
const sizes = (height: number) =>
  layOutWall(crowd(36), 400, height).map(({ size }) => Number(size.toFixed(2)));

test.each([
  [87, []],
  [88, [28.56, 34]],
  [189, [50.4, 60]],
  [190, [43.12, 51.33, 43.12]],
])('rows in a height of %i', (height, rows) => expect(sizes(height)).toEqual(rows));

test('a large crowd is split over the rows, a small one stands in all of them', () => {
  const [first] = layOutWall(crowd(36), 400, 240);
  expect(first?.faces.map(({ imageUrl }) => imageUrl).slice(0, 3)).toEqual(['0', '3', '6']);
  expect(slotOf(first?.size ?? 0)).toBeCloseTo(66.4);
  const rows = layOutWall(crowd(10), 400, 240);
  expect(rows.map(({ faces }) => faces[0]?.imageUrl)).toEqual(['0', '3', '7']);
  expect(rows.every(({ faces }) => faces.length === 10)).toBe(true);
});
