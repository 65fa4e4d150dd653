import { expect, test } from 'vitest';
import { isOverZone } from './isOverZone';

const zone = { left: 100, top: 700, right: 290, bottom: 756 };

test.each([
  [200, 720, true],
  [84, 684, true],
  [306, 772, true],
  [83, 720, false],
  [200, 773, false],
])('a finger at %d, %d is over the zone: %s', (x, y, isOver) => {
  expect(isOverZone(zone, x, y)).toBe(isOver);
});

test('nothing is over a zone that was never measured', () => {
  expect(isOverZone(null, 200, 720)).toBe(false);
});
