/*
 * Pins down how pasted text is sorted into kinds and how links are labelled and normalised. The
 * table covers blank text, prose around a link, foreign protocols, subdomains and lookalike hosts.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { detectImportSource, getImportUrlDetectedLabel, parseSingleImportUrl } from './importSources.ts';

test.each([
  ['  ', null],
  ['squat 5x5', 'text'],
  ['See https://example.com for more', 'text'],
  ['ftp://example.com/plan', 'text'],
  [' https://example.com/plan ', 'link'],
  ['https://www.X.com/somebody/status/1', 'x'],
  ['https://mobile.twitter.com/somebody/status/1', 'x'],
  ['https://notx.com/somebody', 'link'],
  ['Look! (youtu.be/dQw4w9WgXcQ).', 'youtube'],
  ['https://vm.tiktok.com/ZMabcdef/', 'tiktok'],
  ['instagram.com/reel/abcdef', 'instagram'],
])('"%s" is taken for: %s', (pasted, kind) => {
  expect(detectImportSource(pasted, false)).toBe(kind);
  // Attachments win over whatever the text says, even over blank text, which is null without them.
  expect(detectImportSource(pasted, true)).toBe('photo');
});

test('a link is named by its site, and written in one way', () => {
  const labels = ['https://x.com/a', 'https://mobile.twitter.com/a', 'https://example.com', 'no link'];
  expect(labels.map((url) => inEnglish(getImportUrlDetectedLabel(url)))).toEqual([
    'X link',
    'Twitter link',
    'Source link',
    'Source link',
  ]);
  expect(parseSingleImportUrl('HTTPS://Example.com')).toBe('https://example.com/');
});
