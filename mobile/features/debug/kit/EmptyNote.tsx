/*
 * Shows a muted text in a rounded card.
 */
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Stands where a list has nothing to show. */
export function EmptyNote({ text }: { text: string }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={[styles.note, { borderRadius: themeShape.radii.lg, backgroundColor: colors.card }]}>
      <Text color="textTertiary">{text}</Text>
    </View>
  );
}

/**
 * Only the padding is fixed here. Radius and background depend on the theme, so they are added
 * when the note is drawn.
 */
const styles = StyleSheet.create({ note: { padding: spacing.lg } });
