import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { spacing } from '#/components/type/tokens';

interface PostSectionProps {
  title: string;
  children: ReactNode;
}

/** A card of an activity's page below its name. */
export const PostSection = ({ title, children }: PostSectionProps) => (
  <View style={styles.section}>
    <SectionLabel role="heading" color="textSecondary">
      {title}
    </SectionLabel>
    <Card>{children}</Card>
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.sm, paddingTop: spacing.sm } });
