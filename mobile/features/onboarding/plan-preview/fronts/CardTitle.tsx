import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

export const CardTitle = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.row}>
    <Icon name={icon} size={15} color="textTertiary" />
    <Text variant="labelSmall" color="textTertiary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 7 } });
