/*
 * Lays out its children in a horizontal scroller. A tap on a pill works at once while the keyboard
 * is open, instead of just closing it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { spacing } from '#/components/type/tokens';

/** A row of pills that scrolls sideways when it is too long. */
export const PillRow = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.scroll}
    contentContainerStyle={styles.row}
  >
    {children}
  </ScrollView>
);

/**
 * Without this, the scroller would grow to fill spare height.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  row: { alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
