import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Heads a card. */
export const TitleRow = ({ title, detail }: { title: string; detail?: string }) => (
  <View style={styles.row}>
    <Text variant="h4" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {detail ? (
      <Text variant="bodySmall" color="textSecondary">
        {detail}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  title: { flex: 1 },
});
