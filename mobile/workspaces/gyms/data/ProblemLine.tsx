import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Why something wasn't saved, above the button that tries again. */
export const ProblemLine = ({ text }: { text: string | null | undefined }) => (
  <LiveRegion>
    {text ? (
      <View style={styles.row}>
        <Icon name="alert-circle" size={18} color="error" />
        <Text color="error" style={styles.text}>
          {text}
        </Text>
      </View>
    ) : null}
  </LiveRegion>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
});
