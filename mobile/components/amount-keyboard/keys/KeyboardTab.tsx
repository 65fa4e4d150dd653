/*
 * Draws one tab of the keyboard's header, with an optional picture before its label. It holds no
 * state: the parent says whether it is active and reacts to the press, so a tab looks chosen once
 * the parent draws it so.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface KeyboardTabProps {
  label: string;
  /**
   * Left out where the header has no room for pictures. The label then stands alone.
   */
  icon?: IconName | undefined;
  /** Drawn in place of the icon. */
  glyph?: ReactNode;
  active: boolean;
  onPress: () => void;
}

export function KeyboardTab({ label, icon, glyph, active, onPress }: KeyboardTabProps) {
  const { colors, themeShape } = useMobileTheme();
  // Used for both icon and label. A glyph doesn't receive it and has to pick a colour that shows
  // on the active and the inactive fill.
  const color = active ? colors.onPrimaryButton : colors.textSecondary;
  return (
    <PressableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: active }}
      accessibilityLabel={label}
      haptic="selection"
      hitSlop={8}
      onPress={onPress}
      style={[
        styles.tab,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: active ? colors.primaryButton : colors.surface,
        },
      ]}
    >
      {glyph ?? (icon && <Icon name={icon} size={16} color={color} />)}
      <Text variant="labelSmall" color={color} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: 36,
    paddingHorizontal: 6,
  },
});
