import { useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

interface HoldButtonProps {
  label: string;
  icon: IconName;
  /** What fills it while it is held. */
  color: string;
  duration?: number;
  onComplete: () => void;
  style?: StyleProp<ViewStyle>;
}

/** For what must not happen in a pocket: it counts only once it was held for a second. */
export function HoldButton({ label, icon, color, duration = 1100, onComplete, style }: HoldButtonProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const fill = useSharedValue(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const release = () => {
    clearTimeout(timer.current);
    fill.set(withTiming(0, { duration: 160 }));
  };
  const hold = () => {
    haptics.light();
    fill.set(withTiming(1, { duration, easing: Easing.linear }));
    timer.current = setTimeout(() => {
      haptics.heavy();
      onComplete();
    }, duration);
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      cancelAnimation(fill);
    },
    [fill],
  );
  const filled = useAnimatedStyle(() => ({ width: `${fill.value * 100}%` }));
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      accessibilityHint={t('Press and hold')}
      onPressIn={hold}
      onPressOut={release}
      style={[styles.button, { backgroundColor: surface }, style]}
    >
      <Animated.View style={[styles.fill, { backgroundColor: color }, filled]} />
      <Icon name={icon} size={20} />
      <Text variant="button" numberOfLines={1}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    borderRadius: 28,
    overflow: 'hidden',
    userSelect: 'none',
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.45 },
});
