import { type ReactNode, useMemo } from 'react';
import { useLoadedFontFamilies } from './decorativeFonts';
import { useThemeFontFiles } from './MobileThemeProvider';
import { resolveTheme } from './resolveTheme';
import { isKnownColorTheme } from './themeCatalogue';
import { MobileThemeContext, useMobileTheme } from './useMobileTheme';

interface MobileThemeOverrideProps {
  /** While it is unknown, the subtree keeps the surrounding theme. */
  colorTheme?: string | null | undefined;
  children: ReactNode;
}

/** Draws its subtree in another colour theme, such as a creator's profile in the creator's own. */
export function MobileThemeOverride({ colorTheme, children }: MobileThemeOverrideProps) {
  const surrounding = useMobileTheme();
  const loadedFamilies = useLoadedFontFamilies();
  const id = colorTheme && isKnownColorTheme(colorTheme) ? colorTheme : surrounding.colorTheme;
  useThemeFontFiles(id);

  const theme = useMemo(() => {
    if (id === surrounding.colorTheme) return surrounding;
    const { effectiveTheme: appearance, darkTheme, themeFont: _, ...rest } = surrounding;
    return { ...rest, darkTheme, ...resolveTheme({ colorTheme: id, appearance, darkTheme, loadedFamilies }) };
  }, [id, surrounding, loadedFamilies]);

  return <MobileThemeContext value={theme}>{children}</MobileThemeContext>;
}
