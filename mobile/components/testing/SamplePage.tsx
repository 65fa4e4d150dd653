import { type ReactNode, useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MobileThemeProvider } from '../theme/MobileThemeProvider';
import { readThemePreferences } from '../theme/readThemePreferences';
import { loadThemePreferences, saveThemePreferences } from '../theme/themePreferences';
import type { ThemePreferences } from '../theme/themeTypes';

/** Components apart from the app, in the theme that the address names: `?colorTheme=ronin&themeMode=dark`. */
export function SamplePage({ children }: { children: ReactNode }) {
  const [preferences, setPreferences] = useState<ThemePreferences>();
  useEffect(() => {
    const wanted = Object.fromEntries(new URLSearchParams(globalThis.location.search));
    saveThemePreferences(readThemePreferences(JSON.stringify(wanted)));
    void loadThemePreferences().then(setPreferences);
  }, []);
  if (!preferences) return null;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <MobileThemeProvider preferences={preferences}>{children}</MobileThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
