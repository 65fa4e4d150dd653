/*
 * Writes the possible outcomes of a drop beside each other while a tile is dragged. The guide
 * comes ready from `stripGuide`, which fills either the forced zone or the up and down ones, so a
 * label is drawn just for a zone that exists.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { StripGuide, StripZone } from './filmStripDrop';

/** What letting go would do, and what pulling the tile up or down would change about it. */
export function StripGuideLabels({ guide: { forced, up, down, active } }: { guide: StripGuide }) {
  return (
    <View style={styles.labels}>
      {forced && <GuideLabel zone={forced} icon="link" isActive />}
      {up && <GuideLabel zone={up} icon="arrow-up" isActive={active === 'out'} />}
      {down && <GuideLabel zone={down} icon="arrow-down" isActive={active === 'in'} />}
    </View>
  );
}

function GuideLabel({ zone, icon, isActive }: { zone: StripZone; icon: IconName; isActive: boolean }) {
  const { text, textSecondary } = useThemeColors();
  // Only the active label takes the group's colour. Leaving a group has no colour, so that label
  // falls back to the normal text colour. With no pull, neither the up nor the down label is
  // highlighted.
  const color = isActive ? (zone.groupColor ?? text) : textSecondary;
  return (
    <View style={styles.label}>
      <Icon name={icon} size={16} color={color} />
      <Text variant="label" color={color} numberOfLines={1}>
        {zone.label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  labels: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, flexShrink: 1 },
});
