import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pageColumn, spacing } from '#/components/type/tokens';

interface StepPageProps {
  children: ReactNode;
  /** What leads on, in the thumb's reach. */
  footer: ReactNode;
}

/** A step with its next one below it. */
export function StepPage({ children, footer }: StepPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.lg }]}>{footer}</View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl, paddingVertical: spacing.md },
  // As wide as a button gets, so that on wide windows it stands in the middle.
  footer: { ...pageColumn, maxWidth: 480 + 2 * spacing.lg, gap: spacing.sm, paddingTop: spacing.sm },
});
