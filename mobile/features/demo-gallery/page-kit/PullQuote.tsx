import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** The one sentence of a page that stays in mind. */
export const PullQuote = ({ text, accent }: { text: string; accent: string }) => (
  <View style={[styles.quote, { borderColor: accent }]}>
    <Text variant="h3" role="none">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  quote: { borderLeftWidth: 3, paddingLeft: spacing.lg, paddingVertical: spacing.xs },
});
