import { expect, test } from 'vitest';
import { BAR_ON_SHOW, followScroll } from './hideOnScroll';

test('the bar slides away and back by as much as is scrolled, and returns at both ends', () => {
  let place = BAR_ON_SHOW;
  const hiddenAfter = (...ys: number[]) => ys.map((y) => (place = followScroll(place, y, 1000, 120)).hidden);
  expect(hiddenAfter(100, 130, 600, 590)).toEqual([100, 120, 120, 110]);
  expect(hiddenAfter(1000)).toEqual([0]);
  expect(place.isPinned).toBe(true);
  expect(hiddenAfter(900, 870, 0)).toEqual([0, 0, 0]);
});
