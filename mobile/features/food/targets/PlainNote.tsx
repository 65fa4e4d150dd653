import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** One sentence that people should know, without alarm. */
export const PlainNote = ({ children }: { children: string }) => (
  <LiveRegion style={styles.note}>
    <Icon name="information-circle-outline" size={18} color="textSecondary" />
    <Text variant="bodySmall" color="textSecondary" style={styles.text}>
      {children}
    </Text>
  </LiveRegion>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
});
