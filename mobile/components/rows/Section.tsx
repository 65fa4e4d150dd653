import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface SectionProps {
  title: string;
  hint?: string | undefined;
  children: ReactNode;
}

/** A titled block of a screen's content. */
export const Section = ({ title, hint, children }: SectionProps) => (
  <View style={styles.section}>
    <Text variant="h4">{title}</Text>
    {hint ? (
      <Text variant="bodySmall" color="textTertiary" style={styles.hint}>
        {hint}
      </Text>
    ) : null}
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: spacing.xl },
  hint: { marginTop: 2 },
  content: { marginTop: spacing.md },
});
