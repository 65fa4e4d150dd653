import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ControlButtonProps {
  icon: IconName;
  label: string;
  /** In the label's place. */
  children?: ReactNode;
  accessibilityLabel?: string | undefined;
  onPress: () => void;
  bg: string;
  fg: string;
}

/** A large button of the workout's sheets; it shares its row equally with its neighbours. */
export const ControlButton = ({
  icon,
  label,
  children,
  accessibilityLabel = label,
  onPress,
  bg,
  fg,
}: ControlButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    activeOpacity={0.85}
    haptic="selection"
    onPress={onPress}
    style={[styles.button, { backgroundColor: bg }]}
  >
    <Icon name={icon} size={18} color={fg} />
    {children ?? (
      <Text
        variant="button"
        color={fg}
        align="center"
        numberOfLines={2}
        maxFontSizeMultiplier={1.15}
        style={styles.label}
      >
        {label}
      </Text>
    )}
  </PressableOpacity>
);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 52,
    borderRadius: 999,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  label: { flexShrink: 1 },
});
