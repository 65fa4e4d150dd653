import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { GymSectionTitle } from './GymSectionTitle';

interface GymSectionProps extends ComponentProps<typeof GymSectionTitle> {
  children: ReactNode;
}

/** A part of a gym's page with its heading. The page's own gap keeps it apart from the next. */
export const GymSection = ({ children, ...title }: GymSectionProps) => (
  <View style={styles.section}>
    <GymSectionTitle {...title} style={styles.title} />
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.sm }, title: { marginTop: 0 } });
