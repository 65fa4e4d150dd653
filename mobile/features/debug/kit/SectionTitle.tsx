/*
 * Shows a muted title that has the role of a heading.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Begins a group of figures or actions. */
export const SectionTitle = ({ title }: { title: string }) => (
  <Text variant="tabLabel" role="heading" color="textSecondary" style={styles.title}>
    {title}
  </Text>
);

/**
 * Capitals come from the style, so callers can pass titles in ordinary spelling.
 */
const styles = StyleSheet.create({
  title: {
    fontWeight: '700',
    letterSpacing: 1.4,
    textTransform: 'uppercase',
    marginTop: spacing.xl,
    marginBottom: spacing.sm,
  },
});
