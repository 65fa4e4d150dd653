import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionLabel } from '../rows/SectionLabel';
import { spacing } from '../type/tokens';

/** A part of a form that has no label of its own, such as a row of choices. */
export const LabelledField = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.field}>
    <SectionLabel>{label}</SectionLabel>
    {children}
  </View>
);

const styles = StyleSheet.create({ field: { gap: spacing.md } });
