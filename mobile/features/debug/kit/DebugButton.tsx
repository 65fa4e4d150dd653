/*
 * Draws a button from an icon, a label and a look that `toLook` picks from the theme. Loading and
 * disabled both dim it and stop presses, and loading also puts a spinner in the icon's place.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface DebugButtonProps {
  label: string;
  icon: IconName;
  /**
   * The result is dropped, even a promise, so the action has to deal with its own failures.
   */
  onPress: () => unknown;
  loading?: boolean;
  primary?: boolean;
  /** It removes something. */
  destructive?: boolean;
  disabled?: boolean;
}

/** Runs an action of the hidden menu. */
export function DebugButton({
  label,
  icon,
  onPress,
  loading = false,
  primary = false,
  destructive = false,
  disabled = false,
}: DebugButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  const { fill, line, ink } = toLook(colors, { primary, destructive });
  // One flag feeds the press, the dimming and the accessibility state, so that they agree. Only
  // loading is announced as busy.
  const rests = loading || disabled;
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: rests, busy: loading }}
      disabled={rests}
      activeOpacity={0.8}
      onPress={() => void onPress()}
      style={[
        styles.button,
        { borderRadius: themeShape.radii.lg, backgroundColor: fill, borderColor: line },
        rests && styles.resting,
      ]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden size="small" color={ink} />
      ) : (
        <Icon name={icon} size={18} color={ink} />
      )}
      <Text variant="label" color={ink} style={styles.label}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

/**
 * `destructive` is checked first and wins when both flags are set. `ink` colours icon, spinner and
 * label alike.
 */
function toLook(colors: ThemeColors, { primary, destructive }: { primary: boolean; destructive: boolean }) {
  if (destructive) return { fill: colors.errorLight, line: colors.error, ink: colors.error };
  const { primaryButton, onPrimaryButton, surface, border, primaryText } = colors;
  // The border has the colour of the fill: it can't be seen, but keeps the button as large as the
  // others.
  if (primary) return { fill: primaryButton, line: primaryButton, ink: onPrimaryButton };
  return { fill: surface, line: border, ink: primaryText };
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderWidth: 1,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  resting: { opacity: 0.5 },
  label: { flexShrink: 1 },
});
