import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ColumnsProps {
  /** Stands at the left, where the window has room for two. Each column scrolls by itself. */
  beside: ReactNode;
  children: ReactNode;
}

/** A page that fills a wide window with two columns. */
export const Columns = ({ beside, children }: ColumnsProps) =>
  beside ? (
    <View style={styles.columns}>
      <View style={styles.column}>{beside}</View>
      <View style={styles.column}>{children}</View>
    </View>
  ) : (
    children
  );

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1 },
});
