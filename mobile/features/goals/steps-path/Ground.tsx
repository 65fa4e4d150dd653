import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { PATH, peopleScale } from './pathRules';
import type { PathPlace } from './WalkingFigure';

interface GroundProps extends PathPlace {
  walked: SharedValue<number>;
  color: string;
  finish: number;
}

/** The flag stays in view behind whoever has reached it. */
const PAST_WALKER = PATH.walkerWidth / 2 + 3;
const FLAG_GAP = 2;

/** The track, what of it was walked, where it starts and where the day's steps are reached. */
export function Ground({ walked, color, finish, left, zoom, pointsPerStep }: GroundProps) {
  const { surface, textTertiary } = useThemeColors();
  const points = (steps: number, scale: number) => {
    'worklet';
    return steps * pointsPerStep * scale;
  };
  const trodden = useAnimatedStyle(() => ({
    transform: [
      { translateX: points(-left.value, zoom.value) },
      { scaleX: Math.max(0.001, points(walked.value, zoom.value)) },
    ],
  }));
  const post = useAnimatedStyle(() => ({
    transform: [{ translateX: points(-left.value, zoom.value) - 1 }],
  }));
  const flag = useAnimatedStyle(() => ({
    transform: [
      {
        translateX:
          points(finish - left.value, zoom.value) + PAST_WALKER * peopleScale(zoom.value) + FLAG_GAP,
      },
    ],
  }));
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <View style={[styles.track, { backgroundColor: surface }]} />
      <Animated.View style={[styles.trodden, { backgroundColor: color }, trodden]} />
      <Animated.View style={[styles.post, { backgroundColor: textTertiary }, post]} />
      <Animated.View style={[styles.flag, flag]}>
        <Icon name="flag" size={16} color={color} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', top: PATH.feetY, left: 0, right: 0, height: 6, borderRadius: 3 },
  trodden: {
    position: 'absolute',
    top: PATH.feetY,
    left: 0,
    width: 1,
    height: 6,
    transformOrigin: 'left',
  },
  post: { position: 'absolute', top: PATH.feetY - 10, left: 0, width: 2, height: 16 },
  flag: { position: 'absolute', top: PATH.feetY - 17, left: 0 },
});
