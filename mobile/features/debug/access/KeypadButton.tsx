import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

interface KeypadButtonProps {
  label?: string;
  icon?: IconName;
  /** For a word in place of a digit. */
  compact?: boolean;
  onPress: () => void;
}

/** One key of the keypad. Without a label it deletes. */
export function KeypadButton({ label, icon, compact = false, onPress }: KeypadButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={label ?? 'Delete'}
      activeOpacity={0.76}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.key,
        {
          borderRadius: themeShape.radii.lg,
          backgroundColor: colors.background,
          borderColor: colors.border,
        },
      ]}
    >
      {icon ? (
        <Icon name={icon} size={24} />
      ) : (
        <Text variant={compact ? 'labelSmall' : 'h2'} color={compact ? 'textSecondary' : 'text'}>
          {label}
        </Text>
      )}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  key: { flex: 1, height: 60, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});
