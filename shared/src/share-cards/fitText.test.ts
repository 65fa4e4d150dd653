import { expect, test } from 'vitest';
import { fitText, textWidth } from './fitText.ts';

const FACE = { family: 'CV-Anton', size: 100 };

test('a text that has room stays as it is', () => {
  expect(fitText('Run', FACE, { width: 1000, maxLines: 3 })).toEqual({ lines: ['Run'], shrink: 1 });
});

test('a long title breaks into even lines before it shrinks', () => {
  const title = 'Sunday long run with friends';
  const { lines, shrink } = fitText(title, FACE, { width: 800, maxLines: 2 });
  expect(lines).toEqual(['Sunday long', 'run with friends']);
  expect(shrink).toBe(1);
  const one = fitText(title, FACE, { width: 800 });
  expect(one.lines).toEqual([title]);
  expect(textWidth(title, { ...FACE, size: 100 * one.shrink })).toBeCloseTo(800);
});

test('neither a word without spaces nor many lines leave their box', () => {
  const long = fitText('Donaudampfschifffahrtsgesellschaft', FACE, { width: 300, height: 90, maxLines: 3 });
  expect(long.lines).toHaveLength(1);
  expect(textWidth(long.lines[0] ?? '', { ...FACE, size: 100 * long.shrink })).toBeCloseTo(300);
  const { lines, shrink } = fitText('one two three four five six', FACE, {
    width: 400,
    height: 100,
    maxLines: 3,
    lineHeight: 1,
  });
  expect((lines.length - 1) * 100 * shrink + 73 * shrink).toBeLessThanOrEqual(101);
});
