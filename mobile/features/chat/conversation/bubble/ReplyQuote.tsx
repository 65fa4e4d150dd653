import { StyleSheet, View } from 'react-native';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { ReplyPreview } from '../list/buildRows';

/** What a message answers, on top of it. */
export function ReplyQuote({ name, text, accent }: ReplyPreview & { accent: string }) {
  const colors = useThemeColors();
  return (
    <View
      style={[
        styles.quote,
        { borderLeftColor: accent, backgroundColor: colorWithOpacity(colors.text, 0.06) },
      ]}
    >
      <Text variant="labelSmall" color={accent} numberOfLines={1}>
        {name}
      </Text>
      <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  quote: {
    margin: 6,
    marginBottom: 0,
    paddingHorizontal: spacing.sm,
    paddingVertical: 5,
    borderLeftWidth: 3,
    borderRadius: 10,
  },
});
