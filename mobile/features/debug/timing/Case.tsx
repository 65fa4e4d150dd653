import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';

interface CaseProps {
  title: string;
  /** What came of it. */
  readout: string;
  children: ReactNode;
}

export const Case = ({ title, readout, children }: CaseProps) => (
  <View style={styles.row}>
    <Text variant="tabLabel" color="textSecondary" numberOfLines={1}>{`${title} · ${readout}`}</Text>
    <View style={styles.control}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { height: 76, justifyContent: 'center', paddingHorizontal: 16 },
  control: { height: 48, marginTop: 4 },
});
