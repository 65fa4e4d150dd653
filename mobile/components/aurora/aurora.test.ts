import { luminance } from '@corvanta/shared/src/utils/colour/contrast';
import { describe, expect, it, test } from 'vitest';
import { getThemeColors } from '../theme/getThemeColors';
import { displayAccent, mixHex, withAlpha } from './auroraColors';
import { WORKSPACES } from './auroraPages';
import { planFor, themePoseFor } from './auroraPlans';

test('colours of three digits count, others pass through', () => {
  expect(withAlpha('#abc', 0.5)).toBe('rgba(170, 187, 204, 0.5)');
  expect(withAlpha('#11223344', 0.5)).toBe('#11223344');
  expect(withAlpha('tomato', 0.5)).toBe('tomato');
  expect(mixHex('#000', '#ffffff', 0.5)).toBe('#808080');
  expect(mixHex('tomato', '#ffffff', 0.5)).toBe('tomato');
});

describe('displayAccent', () => {
  it('leaves accents alone in the dark', () => {
    expect(displayAccent('#ABCDEF', true)).toBe('#ABCDEF');
  });

  it('makes every chapter’s accent readable on the light ground', () => {
    for (const { accent } of WORKSPACES) {
      const contrast = (luminance('#f4f3f1') + 0.05) / (luminance(displayAccent(accent, false)) + 0.05);
      expect(contrast).toBeGreaterThanOrEqual(4.5);
    }
    const gold = getThemeColors('light', 'gold');
    expect(displayAccent(gold.primary.toUpperCase(), false)).toBe(gold.primaryDark);
  });
});

describe('planFor', () => {
  it('lights a chapter from above and parks the other lights in order', () => {
    const plan = planFor('reach', null);
    expect(plan.map(({ x, y }) => [Number(x.toFixed(2)), y])).toEqual([
      [0.2, 1.08],
      [0.5, 1.08],
      [0.8, 1.08],
      [0.5, 0.04],
    ]);
  });

  it('brings the focused light forward', () => {
    const [, second, third] = planFor('goal', 1);
    expect(second).toMatchObject({ x: 0.34, r: 0.95, o: 1 });
    expect(third).toMatchObject({ r: 0.26, o: 0.22 });
    const programs = planFor('programs', null).length;
    expect(planFor('programs', programs + 1)).toEqual(planFor('programs', 1));
    expect(planFor('finale', 2)).toEqual(planFor('finale', null));
  });

  it('knows the sign-in page and pages that it does not know', () => {
    expect(themePoseFor('signin')).toEqual({ x: 0.5, y: 0.34, r: 0.52, o: 0.45 });
    expect(themePoseFor('elsewhere')).toEqual({ x: 0.5, y: 1.18, r: 0.4, o: 0.25 });
    expect(planFor('elsewhere', 3)).toHaveLength(4);
  });
});
