import { expect, test } from 'vitest';
import {
  buildGuideTargets,
  GUIDE_SNAP_THRESHOLD,
  nearestGuideLine,
  snapCenterToGuides,
} from './smartGuides.ts';

test('guides run through the middle and the anchors, and never beside each other', () => {
  expect(buildGuideTargets(300, 500, [])).toEqual({ xs: [150], ys: [250] });
  const anchors = [11.2, 10, 10.6].map((x) => ({ x, y: 250.4 }));
  expect(buildGuideTargets(300, 500, anchors)).toEqual({ xs: [10, 11.2, 150], ys: [250] });
});

test.each([
  ['at the threshold', 110, [100], 100],
  ['just beyond it', 110.01, [100], -1],
  ['between two lines', 105, [100, 110], 110],
  ['nearer to the first', 104, [100, 110], 100],
])('a centre %s', (_case, value, lines, line) => {
  expect(nearestGuideLine(value, lines, GUIDE_SNAP_THRESHOLD)).toBe(line);
});

test('a centre is drawn to a line on one axis alone', () => {
  expect(snapCenterToGuides(145, 40, { xs: [150], ys: [250] }, GUIDE_SNAP_THRESHOLD)).toEqual({
    cx: 150,
    cy: 40,
    lineX: 150,
    lineY: -1,
  });
});
