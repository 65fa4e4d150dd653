import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Heads a section of a workspace's screen, with an action at its end. */
export const SectionTitle = ({ title, action }: { title: string; action?: ReactNode }) => (
  <View style={styles.row}>
    <Text variant="h4" style={styles.title}>
      {title}
    </Text>
    {action}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginTop: spacing.md },
  title: { flex: 1 },
});
