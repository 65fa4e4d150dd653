import { type ReactNode, type Ref, useEffect } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { refreshCurrentUser } from '#/lib/session/currentUser';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface SettingsPageProps {
  title: string;
  scroll?: Ref<ScrollViewInstance> | undefined;
  children: ReactNode;
}

/** A page of settings: its title, and below it what scrolls. */
export function SettingsPage({ title, scroll, children }: SettingsPageProps) {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  // Another device may have changed what stands here.
  useEffect(() => void refreshCurrentUser().catch(reportUnexpected), []);
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing['2xl'] }]}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.sm },
});
