import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface MaskRowProps {
  height: number;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A row that hides whatever reaches out of it. */
export const MaskRow = ({ height, children, style }: MaskRowProps) => (
  <View style={[styles.row, { height }, style]}>{children}</View>
);

const styles = StyleSheet.create({ row: { overflow: 'hidden', justifyContent: 'center' } });
