import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';

interface FactProps {
  label: string;
  value: string;
  /** Of a dot before the label. */
  color?: string;
}

/** A number with its name, read as one. */
export const Fact = ({ label, value, color }: FactProps) => (
  <View {...readAs(`${label}: ${value}`)} style={styles.fact}>
    <View style={styles.label}>
      {color && <View style={[styles.dot, { backgroundColor: color }]} />}
      <Text variant="caption" color="textTertiary">
        {label}
      </Text>
    </View>
    <Text variant="numberSmall" numberOfLines={1}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  fact: { flex: 1, gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
