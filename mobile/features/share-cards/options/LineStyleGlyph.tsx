import { StyleSheet, View } from 'react-native';

/** How many bars stand for a line, and how long each is. */
const BARS: Readonly<Record<string, { count: number; width: number }>> = {
  dashed: { count: 3, width: 9 },
  dotted: { count: 4, width: 4 },
};
const SOLID = { count: 1, width: 30 };

/** A line as it would be drawn. */
export function LineStyleGlyph({ value, color }: { value: string; color: string }) {
  const { count, width } = BARS[value] ?? SOLID;
  return (
    <View style={styles.glyph}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.bar, { width, backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  glyph: { width: 30, flexDirection: 'row', justifyContent: 'space-between' },
  bar: { height: 4, borderRadius: 2 },
});
