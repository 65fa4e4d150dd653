import { type ReactNode, useMemo } from 'react';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { MobileThemeContext, useMobileTheme } from '#/components/theme/useMobileTheme';

const PICKER_SHEET: Partial<ThemeColors> = {
  overlay: '#040407',
  card: '#101015',
  border: '#26262f',
  borderLight: '#262632',
  surface: '#0c0c11',
  text: '#f3f3f7',
  textSecondary: '#b9b9c4',
  textTertiary: '#9696a4',
};

/** The picker's own dark colours, whatever the theme. Its accent stays the theme's. */
export function PickerTheme({ children }: { children: ReactNode }) {
  const theme = useMobileTheme();
  const dark = useMemo(
    () => ({
      ...theme,
      isDark: true,
      colors: { ...theme.colors, ...PICKER_SHEET, primaryText: theme.colors.primary },
    }),
    [theme],
  );
  return <MobileThemeContext value={dark}>{children}</MobileThemeContext>;
}
