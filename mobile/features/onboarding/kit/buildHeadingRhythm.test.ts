import { expect, test } from 'vitest';
import { buildHeadingRhythm } from './buildHeadingRhythm';

test('a heading appears character by character and rests at its punctuation', () => {
  expect(buildHeadingRhythm('')).toEqual({ label: '', frames: [] });
  expect(buildHeadingRhythm('**H**i.')).toEqual({
    label: 'Hi.',
    frames: [
      { at: 140, count: 1 },
      { at: 200, count: 2 },
      { at: 320, count: 3 },
    ],
  });
  expect(buildHeadingRhythm('👩‍👩‍👧🇫🇷').frames).toHaveLength(2);
});
