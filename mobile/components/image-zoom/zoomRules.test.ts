import { expect, test } from 'vitest';
import { DOUBLE_TAP_ZOOM, clampPan, fitInside, zoomAfterDoubleTap } from './zoomRules';

const view = { width: 400, height: 800 };
const fitted = fitInside({ width: 2000, height: 1000 }, view);

test.each([
  ['at the centre', { x: 200, y: 400 }, 0],
  ['beside it', { x: 300, y: 420 }, -150],
  ['at the edge, which stays at the screen’s', { x: 400, y: 400 }, -300],
])('a double tap %s keeps its point under the finger', (_place, tap, x) => {
  const zoom = zoomAfterDoubleTap(tap, 1.005, view, fitted);
  expect(zoom.scale).toBe(DOUBLE_TAP_ZOOM);
  expect(zoom.x).toBeCloseTo(x);
  // Enlarged, the picture is still lower than the screen.
  expect(zoom.y).toBeCloseTo(0);
});

test('a double tap on an enlarged picture brings it back', () => {
  expect(zoomAfterDoubleTap({ x: 10, y: 10 }, 1.5, view, fitted)).toEqual({ scale: 1, x: 0, y: 0 });
});

test('a picture moves no further than its edges', () => {
  expect(clampPan(500, 400, 400, 2)).toBe(200);
  expect(clampPan(-500, 400, 400, 2)).toBe(-200);
});
