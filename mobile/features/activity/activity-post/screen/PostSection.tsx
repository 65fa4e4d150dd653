import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface PostSectionProps {
  title: string;
  children: ReactNode;
}

/** A card of an activity's page with its name. */
export const PostSection = ({ title, children }: PostSectionProps) => (
  <Card style={styles.card}>
    <Text variant="h4" role="heading">
      {title}
    </Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({ card: { gap: spacing.lg } });
