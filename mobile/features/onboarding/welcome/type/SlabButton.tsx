import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { PressTarget } from '#/components/press/PressTarget';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { DISPLAY_FONT, NO_PADDING } from './displayType';

interface SlabButtonProps {
  label: string;
  onPress: () => void;
  colors: ThemeColors;
  radius: number;
  tone?: 'primary' | 'outline';
  /** The letters and the line of an outlined slab. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

const DOWN = { damping: 18, stiffness: 420, mass: 1 };
const UP = { damping: 12, stiffness: 260, mass: 1 };

/** A heavy button that sinks under the finger. */
export function SlabButton({
  label,
  onPress,
  colors,
  radius,
  tone = 'primary',
  ink,
  style,
}: SlabButtonProps) {
  const press = useSharedValue(0);
  const sinking = useAnimatedStyle(() => ({
    transform: [
      { translateY: 3 * press.value },
      { scaleX: 1 - 0.014 * press.value },
      { scaleY: 1 - 0.05 * press.value },
    ],
  }));
  const look =
    tone === 'primary'
      ? { color: colors.onPrimaryButton, face: { backgroundColor: colors.primaryButton } }
      : { color: ink ?? colors.text, face: { borderWidth: 1.5, borderColor: ink ?? colors.border } };
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      onPressIn={() => press.set(withSpring(1, DOWN))}
      onPressOut={() => press.set(withSpring(0, UP))}
      style={style}
    >
      <Animated.View style={[styles.slab, { borderRadius: radius }, look.face, sinking]}>
        <Text numberOfLines={1} style={[styles.label, { color: look.color }]}>
          {label.toUpperCase()}
        </Text>
      </Animated.View>
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  slab: { height: 58, alignItems: 'center', justifyContent: 'center' },
  label: { ...NO_PADDING, fontFamily: DISPLAY_FONT, fontWeight: '800', fontSize: 15, letterSpacing: 2.4 },
});
