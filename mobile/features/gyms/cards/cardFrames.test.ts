import { expect, test } from 'vitest';
import { cardFrames, nearestFrame } from './cardFrames';

test('cards fill two columns, and an odd one a row', () => {
  const [width, gap, height] = [360, 12, 130];
  expect(cardFrames(0, width, gap, height)).toEqual([]);
  expect(cardFrames(2, width, gap, height).map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [186, 0],
  ]);
  const three = cardFrames(3, width, gap, height);
  expect(three).toEqual([
    { x: 0, y: 0, width: 360, height },
    { x: 0, y: 142, width: 174, height },
    { x: 186, y: 142, width: 174, height },
  ]);
  expect(cardFrames(2, 8, gap, height).map((frame) => frame.width)).toEqual([0, 0]);
  expect(nearestFrame(three, 300, 180)).toBe(2);
});
