import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { colourName } from './colourName.ts';
import { STARTER_CATALOGUE } from '../../games/pets/starter.table.ts';
import { hexToLch, lch } from './oklab.ts';

test.each([
  ['#F7F5F0', 'White'],
  ['#2B2230', 'Black'],
  ['#8A8593', 'Light grey'],
  ['#E5484D', 'Red'],
  ['#F08A3C', 'Orange'],
  ['#FFCB12', 'Yellow'],
  ['#4FB477', 'Green'],
  ['#36B8B0', 'Turquoise'],
  ['#3C86C8', 'Blue'],
  ['#8B5CF6', 'Purple'],
  ['#F79AB0', 'Pink'],
  ['#5B3A29', 'Brown'],
  ['#E3BC96', 'Beige'],
])('%s is called %s', (colour, name) => expect(inEnglish(colourName(colour))).toBe(name));

test('each tone of skin has a name of its own', () => {
  const { skinTones } = STARTER_CATALOGUE;
  expect(new Set(skinTones.map((tone) => inEnglish(colourName(tone)))).size).toBe(skinTones.length);
});

test('a colour survives the way to its lightness, chroma and hue and back, and none leaves the screen', () => {
  for (const colour of ['#123456', '#ffcb12', '#f4efe6']) expect(lch(...hexToLch(colour))).toBe(colour);
  const [lightness, chroma, hue] = hexToLch(lch(0.6, 0.9, 30));
  expect([lightness, hue].map(Math.round)).toEqual([1, 30]);
  expect(chroma).toBeLessThan(0.3);
});
