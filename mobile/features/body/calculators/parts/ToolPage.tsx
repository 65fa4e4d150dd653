import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';

/** The page of a calculator: its result first, then what it is worked out from. */
export function ToolPage({ title, children }: { title: string; children: ReactNode }) {
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      <KeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing['2xl'] }]}
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm },
});
