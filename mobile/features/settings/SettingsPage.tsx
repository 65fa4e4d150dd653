import { type ReactNode, type Ref, useEffect } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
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
  const { bottom } = useSafeAreaInsets();
  // Another device may have changed what stands here.
  useEffect(() => void refreshCurrentUser().catch(reportUnexpected), []);
  return (
    <ThemedBackground>
      <ScreenHeader title={title} />
      <KeyboardAvoidingView>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing['2xl'] }]}
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </ThemedBackground>
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.sm },
});
