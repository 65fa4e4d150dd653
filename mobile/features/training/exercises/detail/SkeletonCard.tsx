import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

/** The frame in which a section's placeholders stand. */
export const SkeletonCard = ({ children }: { children: ReactNode }) => (
  <Card style={styles.card}>{children}</Card>
);

const styles = StyleSheet.create({ card: { gap: spacing.md } });
