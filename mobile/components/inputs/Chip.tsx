import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { useEffect, useRef } from 'react';
import { type AccessibilityRole, type AccessibilityState, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { PressableOpacity } from '../press/PressableOpacity';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { pillContentStyle, pillOuterStyle, spacing } from '../type/tokens';

interface ChipProps {
  label: string;
  active?: boolean | undefined;
  /** Without it the chip only shows a value. */
  onPress?: (() => unknown) | undefined;
  icon?: IconName | undefined;
  /** What an active chip is filled with, in place of the theme's own. */
  accent?: string | undefined;
  disabled?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  accessibilityRole?: AccessibilityRole | undefined;
  accessibilityState?: AccessibilityState | undefined;
  testID?: string | undefined;
}

/** A pill that is chosen or not; it gives a little when that changes. */
export function Chip({
  label,
  active = false,
  onPress,
  icon,
  accent,
  disabled = false,
  accessibilityState,
  ...props
}: ChipProps) {
  const { colors, themeShape } = useMobileTheme();
  const bump = useBump(active);
  const fill = accent ?? colors.primaryButton;
  const onFill = accent ? getContrastingTextColor(accent) : colors.onPrimaryButton;
  const ink = disabled ? colors.textTertiary : active ? onFill : colors.textSecondary;
  return (
    <Animated.View style={[styles.place, bump]}>
      <PressableOpacity
        {...props}
        disabled={disabled || !onPress}
        haptic="selection"
        {...(onPress && { onPress: () => void onPress() })}
        accessibilityState={{ ...(onPress && { selected: active }), disabled, ...accessibilityState }}
        // The pill is drawn lower than a finger needs.
        hitSlop={{ top: 5, bottom: 5 }}
        style={[
          styles.chip,
          {
            minHeight: 36,
            paddingHorizontal: spacing.lg,
            borderWidth: 1,
            borderColor: active ? fill : colors.border,
            backgroundColor: active ? fill : colors.card,
          },
          pillOuterStyle(themeShape),
        ]}
      >
        <View style={[styles.content, pillContentStyle(themeShape)]}>
          {icon && <Icon name={icon} size={15} color={ink} />}
          <Text variant="label" numberOfLines={1} color={ink} style={styles.label}>
            {label}
          </Text>
        </View>
      </PressableOpacity>
    </Animated.View>
  );
}

/** The first draw never moves. */
function useBump(trigger: boolean) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  const last = useRef(trigger);
  useEffect(() => {
    if (last.current === trigger) return;
    last.current = trigger;
    if (reducedMotion) return;
    scale.set(
      withSequence(
        withSpring(1.08, { mass: 0.4, damping: 12, stiffness: 320 }),
        withSpring(1, { mass: 0.5, damping: 14, stiffness: 220 }),
      ),
    );
  }, [trigger, reducedMotion, scale]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
}

const styles = StyleSheet.create({
  place: { maxWidth: '100%' },
  chip: { justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
  label: { flexShrink: 1 },
});
