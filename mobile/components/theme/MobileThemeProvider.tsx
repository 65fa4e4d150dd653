import { type ReactNode, useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { withChoices } from '#/lib/session/settingChoices';
import { onServerUser } from '#/lib/session/userChange';
import { changeUserSettings } from '#/lib/session/userSettings';
import { getSystemScheme, onSystemSchemeChange } from '#/platform/appearance/appearance';
import { paintWindow } from '#/platform/appearance/paintWindow';
import { showStatusBarText } from '#/platform/appearance/statusBar';
import {
  loadDecorativeFonts,
  loadFontFamilies,
  useDecorativeFontsLoaded,
  useLoadedFontFamilies,
} from './decorativeFonts';
import { getThemeFontFamilies } from './getThemeFont';
import { chosenAppearance, resolveTheme } from './resolveTheme';
import { takeServerTheme, toServerTheme } from './serverTheme';
import { saveThemePreferences } from './themePreferences';
import type { MobileTheme, ThemePreferences } from './themeTypes';
import { MobileThemeContext } from './useMobileTheme';

interface MobileThemeProviderProps {
  /** What `loadThemePreferences` resolved with, so that the first frame is in the person's theme. */
  preferences: ThemePreferences;
  children: ReactNode;
}

export function MobileThemeProvider({ preferences: loaded, children }: MobileThemeProviderProps) {
  const [preferences, setPreferences] = useState(loaded);
  const { darkLocks, lockDarkTheme } = useDarkLocks();
  const system = useSyncExternalStore(onSystemSchemeChange, getSystemScheme, getSystemScheme);
  const loadedFamilies = useLoadedFontFamilies();
  const decorativeFontsReady = useDecorativeFontsLoaded();
  const { colorTheme, themeMode, darkTheme } = preferences;
  const appearance = chosenAppearance(themeMode, system, darkLocks);
  useThemeFontFiles(colorTheme);

  // The theme is the same on all of a person's devices.
  useEffect(
    () => onServerUser((user) => setPreferences((current) => takeServerTheme(current, withChoices(user)))),
    [],
  );

  useEffect(() => {
    if (preferences !== loaded) saveThemePreferences(preferences);
  }, [preferences, loaded]);

  const theme = useMemo<MobileTheme>(() => {
    const change = (part: Partial<ThemePreferences>) => {
      setPreferences((current) => ({ ...current, ...part }));
      void changeUserSettings(toServerTheme(part));
    };
    return {
      ...resolveTheme({ colorTheme, appearance, darkTheme, loadedFamilies }),
      themeMode,
      darkTheme,
      decorativeFontsReady,
      loadDecorativeFonts,
      lockDarkTheme,
      setColorTheme: (id) => change({ colorTheme: id }),
      setThemeMode: (mode) => change({ themeMode: mode }),
      setDarkTheme: (variant) => change({ darkTheme: variant }),
    };
  }, [colorTheme, appearance, darkTheme, loadedFamilies, themeMode, decorativeFontsReady, lockDarkTheme]);

  const { effectiveTheme: scheme, colors } = theme;
  useEffect(() => {
    showStatusBarText(scheme === 'dark' ? 'light' : 'dark');
    paintWindow({ scheme, background: colors.background, focus: colors.primary });
  }, [scheme, colors]);

  return <MobileThemeContext value={theme}>{children}</MobileThemeContext>;
}

/** Several screens may hold a lock at once: the app stays dark until the last has let go. */
function useDarkLocks() {
  const [darkLocks, setDarkLocks] = useState(0);
  const lockDarkTheme = useCallback(() => {
    let held = true;
    setDarkLocks((count) => count + 1);
    return () => {
      if (held) setDarkLocks((count) => count - 1);
      held = false;
    };
  }, []);
  return { darkLocks, lockDarkTheme };
}

/** Fetches the fonts of the theme in use; the text stays in the app's own font until they are there. */
export function useThemeFontFiles(colorTheme: string) {
  useEffect(() => {
    loadFontFamilies(getThemeFontFamilies(colorTheme)).catch((error: unknown) =>
      console.warn('[Theme] A display font could not be loaded.', error),
    );
  }, [colorTheme]);
}
