import { expect, test } from 'vitest';
import { coachThemePolicy, themeSettingsForSave, themeToApply } from './coachThemes';

test.each([
  ['nothing saved', undefined, null, null],
  ['only a start theme', { appTheme: 'teal' }, null, 'teal'],
  ['themes that nobody may choose', { allowedThemes: ['portal', 7], appTheme: 'portal' }, null, null],
  [
    'a start theme among others',
    { allowedThemes: ['blue', 'teal'], appTheme: 'teal' },
    ['blue', 'teal'],
    'teal',
  ],
  [
    'a start theme that is not allowed',
    { allowedThemes: ['blue', 'teal'], appTheme: 'pink' },
    ['blue', 'teal'],
    'blue',
  ],
])('of %s', (_, settings, allowed, defaultTheme) => {
  expect(coachThemePolicy(settings)).toEqual({ allowed, defaultTheme });
});

test('clients change their theme when they begin, and when the coach no longer allows it', () => {
  const policy = coachThemePolicy({ allowedThemes: ['blue', 'teal'], appTheme: 'teal' });
  const open = coachThemePolicy(null);
  expect([
    themeToApply('blue', policy, true),
    themeToApply('blue', policy, false),
    themeToApply('gold', policy, false),
    themeToApply('gold', open, true),
  ]).toEqual(['teal', null, 'teal', null]);
});

test('a saved choice holds the start theme, once, in the order of the options', () => {
  expect(themeSettingsForSave(['pink', 'blue', 'blue', 'portal'], 'gold')).toEqual({
    allowedThemes: ['gold', 'blue', 'pink'],
    appTheme: 'gold',
  });
  expect(themeSettingsForSave([], 'gold')).toEqual({ allowedThemes: [], appTheme: 'gold' });
});
