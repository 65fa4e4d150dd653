import { expect, test } from 'vitest';
import { toCardMetrics } from './cardMetrics';

test.each([
  [390, 844, { cardHeight: 156, band: 98, figureShown: 70, gap: 27 }],
  [320, 568, { cardHeight: 132, band: 88, figureShown: 58, gap: 18 }],
  [1024, 1366, { cardHeight: 184, band: 116, figureShown: 84, gap: 40 }],
])('cards in a window of %i × %i', (width, height, sizes) =>
  expect(toCardMetrics(width, height)).toMatchObject(sizes),
);
