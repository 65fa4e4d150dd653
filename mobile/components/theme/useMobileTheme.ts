import { createContext, use, useEffect } from 'react';
import type { MobileTheme } from './themeTypes';

export const MobileThemeContext = createContext<MobileTheme | null>(null);

export function useMobileTheme(): MobileTheme {
  const theme = use(MobileThemeContext);
  if (!theme) throw new Error('useMobileTheme must be used within a MobileThemeProvider');
  return theme;
}

export const useThemeColors = () => useMobileTheme().colors;
export const useThemeShape = () => useMobileTheme().themeShape;
/** Keeps the app dark while the calling screen is mounted. */
export function useDarkThemeLock() {
  const { lockDarkTheme } = useMobileTheme();
  useEffect(() => lockDarkTheme(), [lockDarkTheme]);
}
