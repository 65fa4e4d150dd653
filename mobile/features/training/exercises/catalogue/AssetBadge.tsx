import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface AssetBadgeProps {
  picture: ReactNode;
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** A group to filter by, with its picture. */
export function AssetBadge({ picture, label, selected, onPress }: AssetBadgeProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.badge,
        {
          borderRadius: themeShape.radii.md,
          borderColor: selected ? colors.primary : colors.border,
          backgroundColor: selected ? colors.surface : colors.card,
        },
      ]}
    >
      {picture}
      <Text variant="caption" align="center" numberOfLines={2} color={selected ? 'text' : 'textSecondary'}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 82,
    minHeight: 96,
    alignItems: 'center',
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
  },
});
