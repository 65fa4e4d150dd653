import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { expectRefusal } from '#/platform/accessibility/wrongFields';
import { useAfterField } from '../inputs/useAfterField';
import { PressTarget } from '../press/PressTarget';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';
import { lightenColor } from '../type/accentTile';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { withAlpha } from './auroraColors';

interface LightButtonProps {
  label: string;
  disabled?: boolean | undefined;
  onPress: () => void;
  testID?: string | undefined;
}

const TOP = { x: 0.5, y: 0 };
const BOTTOM = { x: 0.5, y: 1 };

/** The main button over the lights. Its own light grows under the finger. */
export function LightButton({ label, disabled = false, onPress, testID }: LightButtonProps) {
  const colors = useThemeColors();
  const reducedMotion = useReducedMotion();
  const act = useAfterField(disabled ? undefined : onPress);
  const press = useSharedValue(0);
  const setPressed = (isPressed: boolean) => {
    press.set(withTiming(isPressed ? 1 : 0, { duration: reducedMotion ? 0 : isPressed ? 90 : 260 }));
  };
  const shrink = reducedMotion ? 0 : 0.03;
  const buttonStyle = useAnimatedStyle(
    () => ({ transform: [{ scale: 1 - shrink * press.value }] }),
    [shrink],
  );
  const glowStyle = useAnimatedStyle(
    () => ({ opacity: (disabled ? 0.2 : 1) * (0.5 + 0.5 * press.value) }),
    [disabled],
  );
  const { primaryButton, onPrimaryButton } = colors;
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic="light"
      testID={testID}
      onPress={() => {
        expectRefusal();
        act();
      }}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <Animated.View style={[styles.button, buttonStyle]}>
        <Animated.View
          style={[styles.glow, { boxShadow: `0 6px 28px 2px ${withAlpha(primaryButton, 0.7)}` }, glowStyle]}
        />
        <View style={[styles.face, disabled && { backgroundColor: colors.muted }]}>
          {!disabled && (
            <LinearGradient
              colors={[lightenColor(primaryButton, 0.14), primaryButton]}
              start={TOP}
              end={BOTTOM}
              style={StyleSheet.absoluteFill}
            />
          )}
          <Text variant="button" color={disabled ? 'textSecondary' : onPrimaryButton} numberOfLines={1}>
            {label}
          </Text>
        </View>
      </Animated.View>
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  button: { height: 54 },
  glow: { ...StyleSheet.absoluteFill, borderRadius: 27 },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
    borderRadius: 27,
    overflow: 'hidden',
  },
});
