import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** A short piece of advice among others. */
export const Bullet = ({ children, accent }: { children: string; accent: string }) => (
  <View style={styles.row}>
    <View style={[styles.dot, { backgroundColor: accent }]} />
    <Text color="textSecondary" style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  dot: { width: 6, height: 6, borderRadius: 3, marginTop: 7 },
  text: { flex: 1 },
});
