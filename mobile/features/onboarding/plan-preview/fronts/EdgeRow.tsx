import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

interface EdgeRowProps {
  icon: IconName;
  label: string;
  children?: ReactNode;
}

/** What shows of a card that lies behind others. */
export const EdgeRow = ({ icon, label, children }: EdgeRowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={16} color="textTertiary" />
    <Text variant="label" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, flexShrink: 10 },
});
