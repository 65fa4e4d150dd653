import { expect, test } from 'vitest';
import { getThemeColors } from '../theme/getThemeColors';
import { helpChipColors } from './helpChipColors';
import { parseColorToRgb } from './parseColorToRgb';

test.each([
  [' #FFF ', [255, 255, 255]],
  ['#11223344', [17, 34, 51]],
  ['#1234', [17, 34, 51]],
  ['rgba(10, 20,30, 0.5)', [10, 20, 30]],
  ['Black', [0, 0, 0]],
  ['hsl(0 0% 0%)', null],
  ['constructor', null],
  [undefined, null],
])('reads the colour %j', (colour, channels) => {
  expect(parseColorToRgb(colour)).toEqual(channels);
});

test('a white glyph takes its tinted chip’s colour', () => {
  const colors = getThemeColors('light', 'gold');
  const chip = helpChipColors({ iconColor: '#ffffff', iconBackgroundColor: '#22c55e' }, colors, false);
  expect(chip).toMatchObject({
    icon: '#22c55e',
    background: 'rgba(34, 197, 94, 0.12)',
    border: 'rgba(34, 197, 94, 0.18)',
  });
  expect(helpChipColors({}, colors, false)).toMatchObject({ icon: colors.primary, background: colors.card });
});
