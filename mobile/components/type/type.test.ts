import { describe, expect, it } from 'vitest';
import { getThemeFont } from '../theme/getThemeFont';
import { getThemeShape } from '../theme/getThemeShape';
import { lightenColor } from './accentTile';
import { spaceWords } from './spaceWords';
import { themeFontStyle, themeLabelFit } from './themeFontStyle';
import { pillContentStyle, pillOuterStyle } from './tokens';
import { utilityStyle } from './utilityStyle';

describe('themeFontStyle', () => {
  it('leaves the app font alone without a theme font', () => {
    expect(themeFontStyle(undefined, 'heading', 20)).toBeUndefined();
    expect(themeLabelFit(undefined)).toEqual({});
  });

  it.each([
    [
      'synthwave',
      'label',
      13,
      { fontFamily: 'CV-Audiowide', fontSize: 12, lineHeight: 16, letterSpacing: 0 },
    ],
    ['synthwave', 'navigation', 11, { fontFamily: 'CV-Monoton', fontSize: 11, lineHeight: 24 }],
    [
      'oldschool',
      'button',
      16,
      { fontFamily: 'CV-Staatliches', fontSize: 18, lineHeight: 24, letterSpacing: 0.25 },
    ],
    ['wildflower', 'navigation', 11, { fontSize: 19 }],
    ['corsair', 'navigation', 11, { fontSize: 13 }],
    ['ronin', 'heading', 17, { fontFamily: 'CV-Staatliches', fontSize: 19 }],
    ['ronin', 'heading', 18, { fontFamily: 'CV-Shojumaru', fontSize: 18, lineHeight: 24 }],
    ['velvet', 'display', 20, { fontSize: 20, lineHeight: 28, textTransform: 'none' }],
  ] as const)('draws %s %s at %d', (theme, role, size, expected) => {
    expect(themeFontStyle(getThemeFont(theme), role, size)).toMatchObject(expected);
  });

  it('leaves the case of upper-case display text to the font', () => {
    expect(themeFontStyle(getThemeFont('ronin'), 'display', 20)).not.toHaveProperty('textTransform');
  });
});

it('sets words apart in a font with hardly any space, and leaves them alone in others', () => {
  expect(spaceWords(['Start', ' from a ', 3], 'CV-Monoton')).toEqual(['Start', '\u2004from\u2004a\u2004', 3]);
  expect(spaceWords('Start here', 'CV-Audiowide')).toBe('Start here');
});

describe('pills', () => {
  it('slant only where the theme says so, with upright content', () => {
    expect(pillOuterStyle(getThemeShape('gold'))).toEqual({ borderRadius: 999 });
    expect(pillContentStyle(getThemeShape('gold'))).toBeUndefined();
    expect(pillOuterStyle(getThemeShape('turbo'))).toMatchObject({ transform: [{ skewX: '-10deg' }] });
    expect(pillContentStyle(getThemeShape('turbo'))).toEqual({ transform: [{ skewX: '10deg' }] });
  });
});

it('lightens six-digit colours only', () => {
  expect(lightenColor('#000000', 0.28)).toBe('#474747');
});

describe('utilityStyle', () => {
  it.each([
    ['p-4', { padding: 16 }],
    ['px-4 py-1', { paddingHorizontal: 16, paddingVertical: 4 }],
    ['mx-0 mb-5', { marginHorizontal: 0, marginBottom: 20 }],
    ['h-[40px] rounded-cv-lg flex-row', { height: 40, borderRadius: 16, flexDirection: 'row' }],
    ['text-[12px] gap-1', { fontSize: 12, gap: 4 }],
  ])('reads %s', (classes, style) => {
    expect(utilityStyle(classes)).toEqual(style);
  });

  it('names a class that it does not know', () => {
    expect(() => utilityStyle('p-4 shadow-lg')).toThrow('"shadow-lg"');
  });
});
