/*
 * Draws a small round sample of a plate's fill and border, hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';

/** The colours of a plate. */
export const PlateSwatch = ({ fill, border }: { fill: string; border: string }) => (
  <View aria-hidden style={[styles.swatch, { backgroundColor: fill, borderColor: border }]} />
);

const styles = StyleSheet.create({ swatch: { width: 20, height: 20, borderRadius: 10, borderWidth: 1.5 } });
