import { contrastRatio } from '@corvanta/shared/src/utils/colour/contrast';
import { describe, expect, it } from 'vitest';
import { getThemeColors } from './getThemeColors';
import { getThemeFont, getThemeFontFamilies } from './getThemeFont';
import { readThemePreferences } from './readThemePreferences';
import { chosenAppearance, resolveTheme } from './resolveTheme';
import { takeServerTheme, toServerTheme } from './serverTheme';
import { COLOR_THEMES, DECORATIVE_THEMES, SECRET_THEMES, isValidColorTheme } from './themeCatalogue';
import { getThemeBackgroundTexture, getThemeBorderStyle, getThemeChrome } from './themeDecoration';
import { THEME_SEEDS } from './themeSeeds.table';
import type { ThemeAppearance, ThemeColors } from './themeTypes';

const ALL_IDS = [...COLOR_THEMES, ...DECORATIVE_THEMES, ...SECRET_THEMES].map((theme) => theme.id);
const APPEARANCES: ThemeAppearance[] = ['light', 'dark'];

const TEXT = 4.5;
const LINES = 3;

const READABLE: [ink: keyof ThemeColors, ground: keyof ThemeColors, minimum?: number][] = [
  ...(['background', 'card', 'surface'] as const).flatMap((ground) =>
    (
      [
        'text',
        'textSecondary',
        'textTertiary',
        'primaryText',
        'secondaryText',
        'error',
        'success',
        'warning',
        'info',
      ] as const
    ).map((ink): [keyof ThemeColors, keyof ThemeColors] => [ink, ground]),
  ),
  ['primary', 'background', LINES],
  ['primary', 'card', LINES],
  ['primary', 'surface', LINES],
  ['onPrimaryButton', 'primaryButton'],
  ['onSecondary', 'secondary'],
  ['onError', 'error'],
  ['textInverse', 'text'],
  ['text', 'primaryLight'],
];

describe('theme colours', () => {
  it.each(ALL_IDS)('%s reads well in both appearances', (id) => {
    expect(THEME_SEEDS).toHaveProperty(id);
    const faint = APPEARANCES.flatMap((appearance) => {
      const colors = getThemeColors(appearance, id);
      expect(Object.values(colors).filter((colour) => !/^#[0-9a-f]{6}$/.test(colour))).toEqual([]);
      return READABLE.filter(
        ([ink, ground, minimum = TEXT]) => contrastRatio(colors[ink], colors[ground]) < minimum,
      ).map(([ink, ground]) => `${appearance}: ${ink} on ${ground}`);
    });
    expect(faint).toEqual([]);
  });

  it('draws a theme without a light appearance dark', () => {
    expect(getThemeColors('light', 'titan')).toBe(getThemeColors('dark', 'titan'));
    const theme = resolveTheme({
      colorTheme: 'titan',
      appearance: 'light',
      darkTheme: 'dark',
      loadedFamilies: new Set(),
    });
    expect(theme.isDark).toBe(true);
  });
});

describe('getThemeFont', () => {
  it.each([
    ['concrete', { scale: 1.05, letterSpacing: 0.2, fontFamily: 'CV-Anton' }, 14],
    ['wildflower', { scale: 1, letterSpacing: 0, fontFamily: 'CV-SpecialElite' }, 19],
    ['portal', { scale: 1.05, letterSpacing: 0.25, fontFamily: 'CV-Bangers' }, undefined],
    ['corsair', { scale: 1.1, letterSpacing: 0, fontFamily: 'CV-PirataOne' }, undefined],
  ])('gives %s its compact font', (id, compact, navigationSize) => {
    expect(getThemeFont(id)?.compact).toEqual(compact);
    expect(getThemeFont(id)?.navigationSize).toBe(navigationSize);
  });

  it('leaves basic and unknown themes in the app font', () => {
    expect(getThemeFont('gold')).toBeUndefined();
    expect(getThemeFont('someday')).toBeUndefined();
    expect(getThemeFontFamilies('gold')).toEqual([]);
  });

  it('is upper case unless the theme says otherwise, and names each family once', () => {
    expect(getThemeFont('ronin')?.uppercase).toBe(true);
    expect(getThemeFont('coquette')?.uppercase).toBe(false);
    expect(getThemeFontFamilies('ronin')).toEqual(['CV-Shojumaru', 'CV-Staatliches']);
    expect(getThemeFontFamilies('concrete')).toEqual(['CV-Anton']);
  });

  it('is handed out only when every family is loaded', () => {
    const themeFontWith = (...families: string[]) =>
      resolveTheme({
        colorTheme: 'ronin',
        appearance: 'light',
        darkTheme: 'dark',
        loadedFamilies: new Set(families),
      }).themeFont;
    expect(themeFontWith('CV-Shojumaru')).toBeUndefined();
    expect(themeFontWith('CV-Shojumaru', 'CV-Staatliches')).toEqual(getThemeFont('ronin'));
  });
});

describe('theme decoration', () => {
  it('gives basic themes none', () => {
    expect(getThemeBackgroundTexture('gold', 'dark')).toBeNull();
    expect(getThemeBorderStyle('ronin', 'dark')).toBeNull();
    expect(getThemeChrome('ronin', 'dark')).toBeNull();
  });

  it('dots the ground of decorative themes', () => {
    expect(getThemeBackgroundTexture('ronin', 'light')).toMatchObject({ variant: 'dots', dotOpacity: 0.035 });
    expect(getThemeBackgroundTexture('ronin', 'dark')).toMatchObject({ dotOpacity: 0.06, spacing: 28 });
  });

  it('glows only in the dark portal', () => {
    expect(getThemeBorderStyle('portal', 'light')).not.toHaveProperty('glow');
    expect(getThemeBorderStyle('portal', 'dark')).toMatchObject({ glow: { shadowOpacity: 0.32 } });
    expect(getThemeChrome('portal', 'light')?.dimensionStamp.opacity).toBe(0.16);
  });
});

describe('theme choices', () => {
  it('offers hidden themes to nobody from outside', () => {
    expect(['gold', 'ronin', 'portal', 'someday'].map(isValidColorTheme)).toEqual([true, true, false, false]);
  });

  it('follows the system unless the person or a lock decides', () => {
    expect(chosenAppearance('system', 'light', 0)).toBe('light');
    expect(chosenAppearance('light', 'dark', 0)).toBe('light');
    expect(chosenAppearance('light', 'light', 2)).toBe('dark');
  });

  it.each([
    [null, { colorTheme: 'gold', themeMode: 'system', darkTheme: 'dark' }],
    ['nonsense', { colorTheme: 'gold', themeMode: 'system', darkTheme: 'dark' }],
    ['{"colorTheme":7,"themeMode":"light"}', { colorTheme: 'gold', themeMode: 'light', darkTheme: 'dark' }],
    [
      '{"colorTheme":"portal","darkTheme":"oled"}',
      { colorTheme: 'portal', themeMode: 'system', darkTheme: 'oled' },
    ],
  ])('reads %s', (stored, expected) => {
    expect(readThemePreferences(stored)).toEqual(expected);
  });
});

describe('the theme on several devices', () => {
  const own = { colorTheme: 'blue', themeMode: 'system', darkTheme: 'dark' } as const;

  it('takes what another device chose, and nothing for what the server leaves out', () => {
    expect(takeServerTheme(own, { colorTheme: 'teal', themeMode: null })).toEqual({
      ...own,
      colorTheme: 'teal',
    });
  });

  it('keeps a decorative theme to this device', () => {
    const decorated = { ...own, colorTheme: 'ronin' };
    expect(toServerTheme(decorated)).toEqual({ themeMode: 'system', darkTheme: 'dark' });
    expect(takeServerTheme(decorated, { colorTheme: 'teal', darkTheme: 'oled' })).toEqual({
      ...decorated,
      darkTheme: 'oled',
    });
  });
});
