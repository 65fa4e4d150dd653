/*
 * Draws a small label whose colours tell how near an alternative is. Rank 0 has an accent border
 * and a tinted fill, rank 1 the border alone, and rank 2 gives up the accent for the theme's
 * neutral colours.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { usePageAccent } from '../../page-kit/pageAccent';

/** How close an alternative comes: 0 is the closest. */
export function TierBadge({ label, rank }: { label: string; rank: 0 | 1 | 2 }) {
  // Ink is for the text and accent for border and fill, which are thinned by opacity.
  const { accent, ink } = usePageAccent();
  const { borderLight, textSecondary } = useThemeColors();
  const isNeutral = rank === 2;
  return (
    <View
      style={[
        styles.badge,
        { borderColor: isNeutral ? borderLight : colorWithOpacity(accent, 0.5) },
        rank === 0 && { backgroundColor: colorWithOpacity(accent, 0.14) },
      ]}
    >
      <Text variant="tabLabel" color={isNeutral ? textSecondary : ink}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1, borderRadius: 999, paddingHorizontal: 8, paddingVertical: 2 },
});
