import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuroraShell } from '../aurora/AuroraShell';
import { GhostButton } from '../aurora/GhostButton';
import { GlassPill } from '../aurora/GlassPill';
import { LightBar, LightBarHint } from '../aurora/LightBar';
import { LightButton } from '../aurora/LightButton';
import { displayAccent } from '../aurora/auroraColors';
import { AURORA_PAGE_PADDING, WORKSPACES } from '../aurora/auroraPages';
import { themePoseFor } from '../aurora/auroraPlans';
import { useAuroraShell } from '../aurora/auroraShellContext';
import { glassSelected, glassSurface } from '../aurora/glassStyles';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const PAGES = [...WORKSPACES.map(({ key }) => key), 'signin', 'finale'];

function Aurora() {
  const [index, setIndex] = useState(0);
  const page = PAGES[index % PAGES.length] ?? 'signin';
  return (
    <View style={styles.screen}>
      <AuroraShell page={page}>
        <Page page={page} onNext={() => setIndex(index + 1)} />
      </AuroraShell>
    </View>
  );
}

function Page({ page, onNext }: { page: string; onNext: () => void }) {
  const { colors, isDark, setColorTheme } = useMobileTheme();
  const { controller, screenWidth, screenHeight, cutLights } = useAuroraShell();
  const chapter = WORKSPACES.find(({ key }) => key === page);
  const accent = displayAccent(chapter?.accent ?? colors.primary, isDark);
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <GlassPill icon="chevron-back" label="Back" onPress={() => {}} />
        <GlassPill icon="log-in-outline" label="Sign in" showLabel onPress={() => {}} />
      </View>
      <Text style={{ fontSize: 44, lineHeight: 50, fontFamily: 'Inter-ExtraBold', color: accent }}>
        {chapter ? inEnglish(chapter.word) : 'Welcome'}
      </Text>
      <View style={styles.list}>
        {(chapter ?? WORKSPACES[0])?.points.map(({ label, icon }) => (
          <View key={icon} style={styles.row}>
            <Icon name={icon} color={accent} />
            <Text variant="bodyLarge">{inEnglish(label)}</Text>
          </View>
        ))}
      </View>
      <View style={styles.row}>
        <View style={[styles.choice, glassSurface(colors, isDark, 16)]}>
          <Text>Three days</Text>
        </View>
        <View style={[styles.choice, glassSelected(colors, isDark, 16, accent)]}>
          <Text>Four days</Text>
        </View>
      </View>
      <View style={styles.fill} />
      <View>
        <LightBar
          controller={controller}
          themeHome={themePoseFor('signin')}
          screenWidth={screenWidth}
          screenHeight={screenHeight}
          onCutLights={cutLights}
          onThemePress={setColorTheme}
        />
        <LightBarHint text="Tap a light to recolour the app, or drag one out of the strip." />
      </View>
      <LightButton label="Continue" onPress={onNext} />
      <LightButton label="Continue" disabled onPress={onNext} />
      <GhostButton label="Skip the tour" onPress={() => {}} />
    </View>
  );
}

export const AURORA = { Aurora };

const styles = StyleSheet.create({
  screen: { height: 760 },
  page: { flex: 1, padding: AURORA_PAGE_PADDING, gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  list: { gap: spacing.lg },
  choice: { flex: 1, padding: spacing.lg, alignItems: 'center' },
  fill: { flex: 1 },
});
