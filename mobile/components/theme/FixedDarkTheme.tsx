import { type ReactNode, useMemo } from 'react';
import type { ThemeColors } from './themeTypes';
import { MobileThemeContext, useMobileTheme } from './useMobileTheme';

interface FixedDarkThemeProps {
  /** Defined once, outside the component. */
  colors: Partial<ThemeColors>;
  children: ReactNode;
}

/** Dark colours of its own for a subtree, whatever the theme. The accent stays the theme's. */
export function FixedDarkTheme({ colors, children }: FixedDarkThemeProps) {
  const theme = useMobileTheme();
  const dark = useMemo(
    () => ({
      ...theme,
      isDark: true,
      colors: { ...theme.colors, ...colors, primaryText: theme.colors.primary },
    }),
    [colors, theme],
  );
  return <MobileThemeContext value={dark}>{children}</MobileThemeContext>;
}
