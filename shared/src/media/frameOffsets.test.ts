import { expect, test } from 'vitest';
import { frameOffsetToContentPosition, getFrameOffset } from './frameOffsets.ts';

test.each([
  [
    { x: 120, y: Number.NaN },
    { left: '100%', top: '50%' },
  ],
  [
    { x: -5, y: 30 },
    { left: '0%', top: '30%' },
  ],
  [undefined, undefined],
])('%j is placed at %j', (offset, position) => {
  expect(frameOffsetToContentPosition(offset)).toEqual(position);
});

test('a picture has an offset only for the frames that were given one', () => {
  const image = { frameOffsets: { hero: { x: 50, y: 20 } } };
  expect(getFrameOffset(image, 'hero')).toEqual({ x: 50, y: 20 });
  expect(getFrameOffset(image, 'listCard')).toBeUndefined();
  expect(getFrameOffset({}, 'hero')).toBeUndefined();
});
