import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { spacing } from '#/components/type/tokens';

interface SheetFormProps {
  children: ReactNode;
  /** What sends the form, and why it can't be sent. */
  foot: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A form in a sheet. Its button stays in reach, however long the form is. */
export const SheetForm = ({ children, foot, style }: SheetFormProps) => (
  <>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.form, style]}>
      {children}
    </ScrollView>
    <View style={styles.foot}>{foot}</View>
  </>
);

const styles = StyleSheet.create({
  form: { gap: spacing.lg, padding: spacing.lg },
  foot: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
});
