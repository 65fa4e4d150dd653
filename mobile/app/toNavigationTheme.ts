import { DefaultTheme, type Theme } from '@react-navigation/native';
import type { MobileTheme } from '#/components/theme/themeTypes';

/** What the navigator paints behind and between screens. */
export const toNavigationTheme = ({ colors, isDark }: MobileTheme): Theme => ({
  ...DefaultTheme,
  dark: isDark,
  colors: {
    primary: colors.primary,
    background: colors.background,
    card: colors.card,
    text: colors.text,
    border: colors.borderLight,
    notification: colors.error,
  },
});
