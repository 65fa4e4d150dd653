import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface OutcomeRowProps {
  icon: IconName;
  color: string;
  when: string;
  then: string;
  note?: string | undefined;
}

/** What follows from how today goes. */
export const OutcomeRow = ({ icon, color, when, then, note }: OutcomeRowProps) => (
  <View style={styles.row}>
    <Icon name={icon} size={18} color={color} />
    <View style={styles.texts}>
      <Text variant="label">{when}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {then}
      </Text>
      {note ? (
        <Text variant="bodySmall" color="textTertiary">
          {note}
        </Text>
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1 },
});
