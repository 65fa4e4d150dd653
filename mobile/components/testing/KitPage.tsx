import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { ToastHost } from '../toast/ToastHost';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { AURA } from './AuraSamples';
import { AURORA } from './AuroraSamples';
import { BASICS } from './BasicSamples';
import { CelebrationSamples } from './CelebrationSamples';
import { CONTROLS } from './ControlSamples';
import { DOCUMENTS } from './DocumentSamples';
import { LongRows } from './LongRows';
import { LongTexts } from './LongTexts';
import { ThemeDraws } from './ThemeDraws';
import { LAYOUT } from './LayoutSamples';
import { OVERLAYS } from './OverlaySamples';
import { PAGES } from './PageSamples';
import { PICTURES } from './PictureSamples';
import { POSTERS } from './PosterSamples';
import { REORDER } from './ReorderSamples';
import { SamplePage } from './SamplePage';
import { SETTINGS } from './SettingSamples';
import { STATS } from './StatSamples';

/**
 * Every component in its states, for tests and for looking at. The address chooses what is drawn:
 * `?colorTheme=ronin&themeMode=dark&section=Buttons`.
 */
const SECTIONS: Record<string, () => ReactNode> = {
  ...BASICS,
  ...PAGES,
  ...CONTROLS,
  ...SETTINGS,
  ThemeDraws,
  ...LAYOUT,
  ...DOCUMENTS,
  ...PICTURES,
  ...OVERLAYS,
  ...REORDER,
  ...POSTERS,
  ...STATS,
  ...AURA,
  ...AURORA,
  LongTexts,
};

export const KitPage = () => (
  <SamplePage>
    <Samples />
    <ToastHost />
  </SamplePage>
);

function Samples() {
  const { background } = useThemeColors();
  const wanted = new URLSearchParams(globalThis.location.search).get('section');
  if (wanted === 'LongRows') return <LongRows />;
  if (wanted === 'Celebrations') return <CelebrationSamples />;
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
  page: { padding: spacing.lg, gap: spacing['2xl'], flexDirection: 'row', flexWrap: 'wrap' },
  section: { flexGrow: 1, flexShrink: 1, flexBasis: 340, maxWidth: 560, gap: spacing.md },
});
