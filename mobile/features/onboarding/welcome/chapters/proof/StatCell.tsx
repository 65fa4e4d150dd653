import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

export const StatCell = ({ value, label, color }: { value: string; label: string; color: string }) => (
  <View>
    <Text style={[styles.value, { color }]}>{value}</Text>
    <Text variant="tabLabel" color="textTertiary" style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  value: {
    fontSize: 17,
    lineHeight: 22,
    fontWeight: '800',
    letterSpacing: -0.4,
    fontVariant: ['tabular-nums'],
  },
  label: { marginTop: 2, fontWeight: '400' },
});
