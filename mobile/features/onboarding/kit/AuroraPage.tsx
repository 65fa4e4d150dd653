import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AURORA_PAGE_PADDING } from '#/components/aurora/auroraPages';
import { KeyboardAvoidingView } from '#/components/kit/KeyboardAvoidingView';
import { pageColumn } from '#/components/type/tokens';

interface AuroraPageProps {
  /** Its parts stand side by side where there is room. */
  wide?: boolean;
  children: ReactNode;
}

/** The frame of a whole page over the lights. */
export function AuroraPage({ wide = false, children }: AuroraPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[
          styles.page,
          wide && styles.wide,
          { paddingTop: top + 10, paddingBottom: bottom + 14 },
        ]}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  wide: { maxWidth: 1120 },
  page: { ...pageColumn, flexGrow: 1, paddingHorizontal: AURORA_PAGE_PADDING },
});
