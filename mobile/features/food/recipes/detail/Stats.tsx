import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface StatProps {
  label: string;
  value: string;
  color: string;
}

/** One of the figures that a recipe is chosen by. */
export const Stat = ({ label, value, color }: StatProps) => (
  <View style={styles.stat}>
    <Text variant="numberSmall" color={color}>
      {value}
    </Text>
    <Text variant="tabLabel" color="textTertiary" numberOfLines={1}>
      {label}
    </Text>
  </View>
);

export const SubStat = ({ label, value }: Omit<StatProps, 'color'>) => (
  <View style={styles.stat}>
    <Text variant="label">{value}</Text>
    <Text variant="tabLabel" color="textTertiary" numberOfLines={1}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ stat: { flex: 1, alignItems: 'center' } });
