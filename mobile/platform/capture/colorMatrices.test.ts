import { expect, test } from 'vitest';
import { toColorMatrices } from './colorMatrices';

const draw = (color: readonly number[], filter: string) =>
  toColorMatrices(filter).reduce<readonly number[]>(
    (now, matrix) =>
      [0, 5, 10].map((row) => {
        const sum = [...now, 1, 1].reduce((all, part, index) => all + part * (matrix[row + index] ?? 0), 0);
        return Math.min(1, Math.max(0, sum));
      }),
    color,
  );

// As Chromium draws them.
test.each([
  ['grayscale(1)', [1, 0, 0], [0.213, 0.213, 0.213]],
  ['contrast(2)', [0.25, 0.5, 1], [0, 0.5, 1]],
  ['brightness(0.5) saturate(1)', [1, 0.5, 0], [0.5, 0.25, 0]],
  ['sepia(1)', [1, 1, 1], [1, 1, 0.937]],
  ['hue-rotate(180deg)', [1, 0, 0], [0, 0.426, 0.426]],
  ['grayscale(1) contrast(1.35) sepia(0.35)', [0.5, 0.5, 0.5], [0.563, 0.537, 0.49]],
  [
    'grayscale(1) contrast(1.2) brightness(0.8) sepia(1) hue-rotate(30deg) saturate(1.4)',
    [0.7, 0.4, 0.2],
    [0.412, 0.443, 0.275],
  ],
])('%s', (filter, color, drawn) => {
  draw(color, filter).forEach((part, index) => expect(part).toBeCloseTo(drawn[index] ?? -1, 2));
});
