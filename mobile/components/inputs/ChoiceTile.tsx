import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '../press/PressableOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface ChoiceTileProps {
  picture: ReactNode;
  label: string;
  selected: boolean;
  onPress: () => void;
  /** A radio is one of several, a checkbox one of any number. */
  role?: 'button' | 'radio' | 'checkbox' | undefined;
}

/** Something to choose by its picture. Tiles stand in a `TileGrid`. */
export function ChoiceTile({ picture, label, selected, onPress, role = 'button' }: ChoiceTileProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole={role}
      accessibilityState={role === 'button' ? { selected } : { checked: selected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.tile,
        {
          borderRadius: themeShape.radii.md,
          borderColor: selected ? colors.primary : colors.borderLight,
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
  tile: {
    flexGrow: 1,
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.xs,
    borderWidth: 1.5,
  },
});
