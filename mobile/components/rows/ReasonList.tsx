import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface ReasonListProps {
  reasons: readonly { icon: IconName; title: string; line: string }[];
  /** Of the icons. */
  color?: string;
}

/** What something is good for, told to those who haven't begun with it. */
export const ReasonList = ({ reasons, color = 'textSecondary' }: ReasonListProps) => (
  <View style={styles.list}>
    {reasons.map(({ icon, title, line }) => (
      <View key={title} style={styles.reason}>
        <Icon name={icon} size={24} color={color} />
        <View style={styles.texts}>
          <Text variant="label">{title}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {line}
          </Text>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: spacing.lg },
  reason: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
