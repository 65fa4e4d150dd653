import { expect, test } from 'vitest';
import { fitNames, fitText, textWidth } from './fitText.ts';
import { hasVectorLetters, vectorTextPath } from './vectorLetters.ts';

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

test('the names of a list have one size, and only what is far too long is cut', () => {
  const short = fitNames(['Dips', 'Pull-ups'], FACE, 1000);
  expect(short).toEqual({ face: { ...FACE, letterSpacing: 0 }, names: ['Dips', 'Pull-ups'] });
  const width = textWidth('Bench press', FACE) * 0.8;
  const close = fitNames(['Dips', 'Bench press'], FACE, width);
  expect(close.face.size).toBeCloseTo(80);
  expect(close.names).toEqual(['Dips', 'Bench press']);
  const long = fitNames(['Dips', 'Bench press with a pause and chains'], FACE, width);
  expect(long.face.size).toBeCloseTo(66.7, 1);
  expect(long.names[0]).toBe('Dips');
  expect(long.names[1]).toMatch(/^Bench press.*…$/);
  expect(textWidth(long.names[1] ?? '', long.face)).toBeLessThanOrEqual(width);
});

test('a family of emoji is as wide as one, and wider than letters are high', () => {
  expect(textWidth('👨‍👩‍👧', FACE)).toBe(textWidth('🏃', FACE));
  expect(textWidth('🏃', FACE)).toBeGreaterThan(120);
});

test('a vector screen draws what stands above and below letters', () => {
  expect(hasVectorLetters('¿Un año más? ¡Sí!')).toBe(true);
  const [year, other] = [vectorTextPath('Año', 60), vectorTextPath('Ano', 60)];
  expect(year).toMatch(/-16\.0/); // above the letters
  expect(other).not.toContain('-');
  expect(vectorTextPath('ç', 60)).toContain(' 70.0');
});
