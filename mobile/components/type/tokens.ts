import type { TextStyle, ViewStyle } from 'react-native';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import type { ThemeShape } from '../theme/themeTypes';

/** Every gap and margin. Between a page's sides and what stands on it, it is `lg`. */
export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, '2xl': 32, '3xl': 48 } as const;

export const borderRadius = { sm: 8, md: 12, lg: 16, xl: 20, '2xl': 28, full: 999 } as const;

/** The row in which a page's title stands, below the status bar. */
export const TITLE_ROW_HEIGHT = 56;

/** A page's content: one column, which wide windows leave readable. */
export const pageColumn: ViewStyle = {
  width: '100%',
  maxWidth: 720,
  alignSelf: 'center',
  paddingHorizontal: spacing.lg,
};

/** The same below a tab's title, which stands at the start of wide windows. */
export const tabColumn: ViewStyle = { ...pageColumn, alignSelf: 'flex-start' };

const style = (
  fontSize: number,
  lineHeight: number,
  fontWeight: '400' | '600' | '700',
  fontFamily: string,
): TextStyle => ({
  fontSize,
  lineHeight,
  fontWeight,
  fontFamily: toFontFamily(fontFamily),
});

const TABULAR: TextStyle = { fontVariant: ['tabular-nums'] };

/** The type scale. Screens take a style and add a theme colour. */
export const typography = {
  h1: style(28, 34, '700', 'Inter-Bold'),
  h2: style(24, 30, '700', 'Inter-Bold'),
  h3: style(20, 26, '600', 'Inter-SemiBold'),
  h4: style(18, 24, '600', 'Inter-SemiBold'),
  bodyLarge: style(16, 22, '400', 'Inter-Regular'),
  body: style(14, 20, '400', 'Inter-Regular'),
  bodySmall: style(13, 18, '400', 'Inter-Regular'),
  caption: style(12, 16, '400', 'Inter-Regular'),
  label: style(14, 20, '600', 'Inter-SemiBold'),
  button: style(16, 22, '700', 'Inter-Bold'),
  labelSmall: style(13, 18, '600', 'Inter-SemiBold'),
  tabLabel: style(11, 14, '600', 'Inter-SemiBold'),
  /** The title in a bar above a screen. */
  barTitle: style(17, 22, '700', 'Inter-Bold'),
  // What people count: its digits keep their places while they change.
  /** The one number that a page is about. */
  numberHero: { ...style(46, 56, '700', 'Inter-Bold'), ...TABULAR },
  numberLarge: { ...style(28, 34, '700', 'Inter-Bold'), ...TABULAR },
  number: { ...style(22, 28, '700', 'Inter-Bold'), ...TABULAR },
  numberSmall: { ...style(17, 22, '700', 'Inter-Bold'), ...TABULAR },
};

export type TypographyVariant = keyof typeof typography;

/** The outline of a pill: slanted in themes that draw their pills so. */
export const pillOuterStyle = ({ pill }: ThemeShape): ViewStyle => ({
  borderRadius: pill.radius,
  ...(pill.variant === 'trapezoid' && { transform: [{ skewX: pill.skewX }] }),
});

/** Keeps a slanted pill's content upright. */
export const pillContentStyle = ({ pill }: ThemeShape): ViewStyle | undefined =>
  pill.variant === 'trapezoid' ? { transform: [{ skewX: pill.contentSkewX }] } : undefined;

/** The width of each of seven in a row. Phones round places to their pixels, and seven exact ones might not fit. */
export const SEVENTH = '14.28%';
