/*
 * Draws one pager dot whose width and colour follow the scroll position, without a React render
 * for each frame. The press is left to the parent, and the dot changes once the pager moves.
 */
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface RailDotProps {
  index: number;
  label: string;
  accent: string;
  /** Which page is shown, in pages. */
  pagerX: SharedValue<number>;
  onPress: () => void;
}

/** Stands for a page of a pager, and leads to it. It grows as the page comes. */
export function RailDot({ index, label, accent, pagerX, onPress }: RailDotProps) {
  const { border } = useThemeColors();
  const look = useAnimatedStyle(() => {
    // Distance from the page, capped at one page. At 2.25, dot 2 is 0.25 away and 13.5 wide, while
    // dot 3 is 0.75 away and 8.5 wide.
    const away = Math.min(Math.abs(pagerX.value - index), 1);
    return {
      width: interpolate(away, [0, 1], [16, 6]),
      backgroundColor: interpolateColor(1 - away, [0, 1], [border, accent]),
    };
  });
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.target}
    >
      <Animated.View style={[styles.dot, look]} />
    </PressableOpacity>
  );
}

/**
 * The target is at least 32 wide and the dot at most 16, so a growing dot doesn't push its
 * neighbours.
 */
const styles = StyleSheet.create({
  target: { minWidth: 32, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { height: 6, borderRadius: 3 },
});
