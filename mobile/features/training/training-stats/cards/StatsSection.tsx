/*
 * Lays out one titled block of statistics: a heading, an optional sentence under it, and a card
 * around the children. An undefined or empty line draws no text element at all.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface StatsSectionProps {
  title: string;
  /** What the card tells, in a sentence. */
  line?: string | undefined;
  children: ReactNode;
}

/** One view of the statistics. */
export const StatsSection = ({ title, line, children }: StatsSectionProps) => (
  <View style={styles.section}>
    <View>
      <Text variant="h4" role="heading">
        {title}
      </Text>
      {line ? <Text color="textSecondary">{line}</Text> : null}
    </View>
    <Card style={styles.card}>{children}</Card>
  </View>
);

/**
 * The card's gap separates its children, so they need no margins of their own.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md, marginTop: spacing.sm },
  card: { gap: spacing.lg },
});
