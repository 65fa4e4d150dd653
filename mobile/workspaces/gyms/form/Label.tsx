import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Names a field that has no name of its own. */
export const Label = ({ children }: { children: string }) => (
  <Text variant="label" style={styles.label}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ label: { marginBottom: spacing.sm } });
