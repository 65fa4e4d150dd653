import { mixHex } from '@corvanta/shared/src/colour/mixHex';
import { useEffect, useRef } from 'react';
import { type AccessibilityRole, type AccessibilityState, StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { PressableOpacity } from '../press/PressableOpacity';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { pillContentStyle, pillOuterStyle } from '../type/tokens';

interface ChipProps {
  label: string;
  active?: boolean | undefined;
  /** Without it the chip only shows a value. */
  onPress?: (() => unknown) | undefined;
  size?: 'sm' | 'md' | undefined;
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
  size = 'md',
  accent,
  disabled = false,
  accessibilityState,
  ...props
}: ChipProps) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const bump = useBump(active);
  const ring = accent ?? colors.secondaryText;
  const isSmall = size === 'sm';
  return (
    <Animated.View style={[styles.place, bump]}>
      <PressableOpacity
        {...props}
        disabled={disabled || !onPress}
        haptic="selection"
        {...(onPress && { onPress: () => void onPress() })}
        accessibilityState={{ ...(onPress && { selected: active }), disabled, ...accessibilityState }}
        // The pill is drawn lower than a finger needs.
        hitSlop={{ top: isSmall ? 8 : 5, bottom: isSmall ? 8 : 5 }}
        style={[
          {
            minHeight: isSmall ? 30 : 36,
            justifyContent: 'center',
            paddingHorizontal: isSmall ? 12 : 16,
            borderWidth: 1,
            borderColor: active ? ring : colors.border,
            backgroundColor: active ? mixHex(colors.card, ring, isDark ? 0.24 : 0.12) : colors.card,
          },
          pillOuterStyle(themeShape),
        ]}
      >
        <Text
          variant={isSmall ? 'caption' : 'label'}
          numberOfLines={1}
          color={disabled ? 'textTertiary' : active ? 'text' : 'textSecondary'}
          style={pillContentStyle(themeShape)}
        >
          {label}
        </Text>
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

const styles = StyleSheet.create({ place: { maxWidth: '100%' } });
