import { clamp } from '@corvanta/shared/src/utils/clamp';
import type { TextStyle } from 'react-native';
import type { ThemeFont } from '../theme/themeTypes';

export type FontRole = 'label' | 'button' | 'heading' | 'navigation' | 'display';

/** How a decorative theme's font replaces the app's own for a text of this role and size. */
export function themeFontStyle(
  font: ThemeFont | undefined,
  role: FontRole,
  baseSize: number,
): TextStyle | undefined {
  if (!font) return undefined;
  const isCompact = role === 'label' || role === 'button' || (role === 'heading' && baseSize < 18);
  const variant = isCompact ? font.compact : font;
  const fontSize =
    role === 'navigation'
      ? navigationSize(font, baseSize)
      : Math.max(isCompact ? 12 : 18, Math.round(baseSize * variant.scale));
  const lineFactor = isCompact || font.uppercase ? 1.3 : 1.4;
  return {
    fontFamily: variant.fontFamily,
    fontSize,
    fontWeight: 'normal',
    lineHeight: role === 'navigation' ? 24 : Math.ceil(fontSize * lineFactor),
    letterSpacing: isCompact ? font.compact.letterSpacing : 0,
    ...((isCompact || !font.uppercase) && { textTransform: 'none' }),
  };
}

const navigationSize = (font: ThemeFont, baseSize: number) =>
  font.navigationSize ?? clamp(Math.round(baseSize * font.scale), 11, 15);

/** The display font for section headings, hero and shelf titles. Goes last in the text's style. */
export function displayFontStyle(font: ThemeFont | undefined, baseSize: number): TextStyle | undefined {
  if (!font) return undefined;
  // Unlike a heading, a small title keeps its place beside other small text.
  const fontSize = Math.max(14, Math.round(baseSize * font.scale));
  return { ...themeFontStyle(font, 'display', baseSize), fontSize, lineHeight: Math.ceil(fontSize * 1.4) };
}

export const getTabLabelFontStyle = (font: ThemeFont | undefined) =>
  themeFontStyle(font, 'navigation', 11) ?? null;

/** Display fonts run wide: a label drawn in one shrinks to fit its line. */
export const themeLabelFit = (font: ThemeFont | undefined) =>
  font ? { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 } : {};
