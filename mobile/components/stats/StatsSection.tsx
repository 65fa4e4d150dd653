import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../kit/Card';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface StatsSectionProps {
  title: string;
  /** What the card tells, in a sentence. */
  line?: string | undefined;
  /** Stands at the title's right. */
  action?: ReactNode;
  children: ReactNode;
}

/** One view of the statistics. */
export const StatsSection = ({ title, line, action, children }: StatsSectionProps) => (
  <View style={styles.section}>
    <View>
      <View style={styles.head}>
        <Text variant="h4" role="heading" style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      {line ? <Text color="textSecondary">{line}</Text> : null}
    </View>
    <Card style={styles.card}>{children}</Card>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: spacing.md, marginTop: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  card: { gap: spacing.lg },
});
