import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface SectionProps {
  title: string;
  detail?: string | undefined;
  children?: ReactNode;
}

export const Section = ({ title, detail, children }: SectionProps) => (
  <View style={styles.section}>
    <View>
      <Text variant="h4">{title}</Text>
      {detail && (
        <Text variant="bodySmall" color="textSecondary">
          {detail}
        </Text>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.md } });
