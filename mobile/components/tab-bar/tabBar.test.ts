import { expect, test } from 'vitest';
import { contrastRatio } from '@corvanta/shared/src/utils/colour/contrast';
import { getThemeColors } from '../theme/getThemeColors';
import { COLOR_THEMES } from '../theme/themeCatalogue';
import { tabBarFloatOffset, tabBarPadding } from './tabBarMetrics';
import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { LENS_STRENGTH, tabBarTint, tabLabelTint } from './tabBarTint';

test.each([
  ['floating', 24, 122, 106],
  ['floating', 0, 98, 92],
  ['rail', 0, 26, 18],
  ['rail', 24, 40, 32],
  ['system', 24, 89, 81],
] as const)('content and buttons clear the %s bar over an inset of %d', (form, inset, padding, offset) => {
  expect(tabBarPadding(form, inset, 16)).toBe(padding);
  expect(tabBarFloatOffset(form, inset, 8)).toBe(offset);
});

test('an accent too close to the background gives way to the text colour', () => {
  const colors = { ...getThemeColors('light', 'gold'), background: '#ffffff' };
  expect(contrastRatio('#949494', '#ffffff')).toBeGreaterThan(3);
  expect(tabBarTint('#949494', colors)).toBe('#949494');
  expect(tabBarTint('#969696', colors)).toBe(colors.text);
});

test.each(['light', 'dark'] as const)('the active label reads on its %s lens in every colour', (mode) => {
  for (const { id } of COLOR_THEMES) {
    const colors = getThemeColors(mode, id);
    const tint = tabBarTint(colors.primary, colors);
    const lens = mixHex(colors.card, tint, LENS_STRENGTH);
    expect(contrastRatio(tabLabelTint(tint, colors), lens)).toBeGreaterThan(4.5);
  }
});
