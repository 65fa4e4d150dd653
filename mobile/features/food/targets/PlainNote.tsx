import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** One sentence that people should know, without alarm. */
export const PlainNote = ({ children }: { children: string }) => (
  <View accessibilityLiveRegion="polite" style={styles.note}>
    <Icon name="information-circle-outline" size={18} color="textSecondary" />
    <Text variant="bodySmall" color="textSecondary" style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
});
