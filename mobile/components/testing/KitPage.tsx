import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MobileThemeProvider } from '../theme/MobileThemeProvider';
import { readThemePreferences } from '../theme/readThemePreferences';
import { loadThemePreferences, saveThemePreferences } from '../theme/themePreferences';
import type { ThemePreferences } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';
import { ToastHost } from '../toast/ToastHost';
import { Text } from '../type/Text';
import { AURA } from './AuraSamples';
import { AURORA } from './AuroraSamples';
import { BASICS } from './BasicSamples';
import { CONTROLS } from './ControlSamples';
import { DOCUMENTS } from './DocumentSamples';
import { LongRows } from './LongRows';
import { LongTexts } from './LongTexts';
import { ThemeDraws } from './ThemeDraws';
import { LAYOUT } from './LayoutSamples';
import { OVERLAYS } from './OverlaySamples';
import { PICTURES } from './PictureSamples';

/**
 * Every component in its states, for tests and for looking at. The address chooses what is drawn:
 * `?colorTheme=ronin&themeMode=dark&section=Buttons`.
 */
const SECTIONS: Record<string, () => ReactNode> = {
  ...BASICS,
  ...CONTROLS,
  ThemeDraws,
  ...LAYOUT,
  ...DOCUMENTS,
  ...PICTURES,
  ...OVERLAYS,
  ...AURA,
  ...AURORA,
  LongTexts,
};

export function KitPage() {
  const [preferences, setPreferences] = useState<ThemePreferences>();
  useEffect(() => {
    const wanted = Object.fromEntries(new URLSearchParams(globalThis.location.search));
    saveThemePreferences(readThemePreferences(JSON.stringify(wanted)));
    void loadThemePreferences().then(setPreferences);
  }, []);
  if (!preferences) return null;
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider>
        <MobileThemeProvider preferences={preferences}>
          <Samples />
          <ToastHost />
        </MobileThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

function Samples() {
  const { background } = useThemeColors();
  const wanted = new URLSearchParams(globalThis.location.search).get('section');
  if (wanted === 'LongRows') return <LongRows />;
  return (
    <ScrollView style={[styles.fill, { backgroundColor: background }]} contentContainerStyle={styles.page}>
      {Object.entries(SECTIONS)
        .filter(([name]) => !wanted || name === wanted)
        .map(([name, Section]) => (
          <View key={name} testID={name} style={styles.section}>
            <Text variant="h3">{name}</Text>
            <Section />
          </View>
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: 16, gap: 32, flexDirection: 'row', flexWrap: 'wrap' },
  section: { flexGrow: 1, flexBasis: 340, maxWidth: 560, gap: 12 },
});
