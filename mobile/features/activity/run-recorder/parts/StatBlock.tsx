import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

/** A figure over its name, read as one. */
export const StatBlock = ({ value, label }: { value: string; label: string }) => (
  <View accessible accessibilityLabel={`${value} ${label}`} style={styles.block}>
    <Text variant="number" numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </Text>
    <Text variant="caption" color="textSecondary" numberOfLines={1}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ block: { flex: 1, alignItems: 'center', gap: 2 } });
