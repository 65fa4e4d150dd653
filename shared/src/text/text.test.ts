import { expect, it } from 'vitest';
import { parseRichSegments } from './parseRichSegments.ts';
import { splitGraphemes, splitGraphemesByCodePoint } from './splitGraphemes.ts';

it.each([
  [
    'Hello **big** and *small* world',
    ['normal:Hello ', 'bold:big', 'normal: and ', 'italic:small', 'normal: world'],
  ],
  ['**a**b**', ['bold:a', 'normal:b**']],
  ['***x***', ['bold:*x', 'normal:*']],
  ['*a**b*', ['italic:a', 'italic:b']],
  ['****', ['italic:*', 'normal:*']],
  ['**', ['normal:**']],
  ['**bold *inner* text**', ['bold:bold *inner* text']],
  ['*two\nlines*', ['italic:two\nlines']],
  ['', []],
])('cuts %j into %j', (text, expected) => {
  expect(parseRichSegments(text).map((segment) => `${segment.kind}:${segment.text}`)).toEqual(expected);
});

it.each([
  ['flags', ['🇦🇹', '🇯🇵', '🇦']],
  ['a family', ['👨‍👩‍👧', '!']],
  ['skin tones and hearts', ['💪🏽', '❤️']],
  ['accents', ['e\u0301', 'a']],
  ['nothing', []],
])('keeps %s whole, with or without a segmenter', (_, clusters) => {
  expect(splitGraphemes(clusters.join(''))).toEqual(clusters);
  expect(splitGraphemesByCodePoint(clusters.join(''))).toEqual(clusters);
});
