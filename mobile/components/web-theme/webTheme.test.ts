import { hexToHslTriplet } from '@corvanta/shared/src/colour/hexToHslTriplet';
import { mixHex } from '@corvanta/shared/src/colour/mixHex';
import { expect, test } from 'vitest';
import { getThemeColors } from '../theme/getThemeColors';
import { THEME_SEEDS } from '../theme/themeSeeds.table';
import { getThemeVariables } from './getThemeVariables';
import { getThemeWebFont } from './getThemeWebFont';
import { getWebThemeCssVariables } from './getWebThemeCssVariables';

test('names the colours of the styling layer', () => {
  const colors = getThemeColors('light', 'gold');
  const variables = getThemeVariables(colors);
  expect(Object.keys(variables)).toHaveLength(29);
  expect(variables).toMatchObject({ '--color-on-primary-button': colors.onPrimaryButton });
  expect(variables).not.toHaveProperty('--color-text-on-image');
});

test('a button’s hover colour moves away from its ink, in every theme', () => {
  for (const theme of Object.keys(THEME_SEEDS)) {
    const { primaryButton, onPrimaryButton } = getThemeColors('light', theme);
    const away = onPrimaryButton === '#ffffff' ? '#000000' : '#ffffff';
    const variables = getWebThemeCssVariables(theme, 'light');
    expect(Object.keys(variables)).toHaveLength(36);
    expect(variables['--primary-hover']).toBe(hexToHslTriplet(mixHex(primaryButton, away, 0.08)));
  }
});

test('a theme that is only dark stays dark', () => {
  expect(getWebThemeCssVariables('titan', 'light')).toEqual(getWebThemeCssVariables('titan', 'dark'));
});

test('names the web font of a display font', () => {
  expect(getThemeWebFont('gold')).toBeUndefined();
  expect(getThemeWebFont('synthwave')).toMatchObject({ family: 'Monoton', cssFamily: "'Monoton', cursive" });
  const spaced = Object.keys(THEME_SEEDS)
    .map(getThemeWebFont)
    .filter((font) => font?.family.includes(' '));
  expect(spaced.length).toBeGreaterThan(0);
  for (const font of spaced) expect(font?.googleParam).toBe(font?.family.split(' ').join('+'));
});
