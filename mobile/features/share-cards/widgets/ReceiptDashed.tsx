import { StyleSheet, View } from 'react-native';

const DASHES = 40;

/** The rule between two parts of a receipt. */
export const ReceiptDashed = ({ color, scale }: { color: string; scale: number }) => (
  <View style={[styles.rule, { gap: 5 * scale, marginVertical: 12 * scale }]}>
    {Array.from({ length: DASHES }, (_, index) => (
      <View
        key={index}
        style={{ width: 6 * scale, height: StyleSheet.hairlineWidth + scale, backgroundColor: color }}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ rule: { flexDirection: 'row', overflow: 'hidden' } });
