/*
 * Sets a heading above whatever it is given, with the same gap between the heading and each child,
 * so that the page's parts look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** A titled part of the exercise's page. */
export const DetailSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text variant="h4">{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: spacing.md } });
