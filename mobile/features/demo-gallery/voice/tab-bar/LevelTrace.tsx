/*
 * Draws the recent voice levels as a thin moving line below the words. The status sets the target
 * weights, and the path is built on the UI thread from these, the clock and the levels, so that a
 * new level needs no render. The line takes its width from its own measured container.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useSeconds } from '../stage/useSeconds';
import { useVoiceControls, useVoicePart } from '../stage/useVoiceDemo';
import { useWeight } from '../stage/useWeight';
import { tracePath } from './tracePath';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const HEIGHT = 18;

export function LevelTrace() {
  const { textTertiary, primary } = useThemeColors();
  const { levels } = useVoiceControls();
  const status = useVoicePart(({ state }) => state.status);
  const isStill = useReducedMotion();
  const [width, onLayout] = useShownWidth();
  const isLive = status === 'listening' || status === 'hearing';
  const isThinking = status === 'thinking' || status === 'connecting';
  // Less motion holds the live and thinking weights at 0. Hearing is left out of that rule, since
  // it only changes the colour.
  const live = useWeight(isLive && !isStill ? 1 : 0, 650);
  const thinking = useWeight(isThinking && !isStill ? 1 : 0, 650);
  const hearing = useWeight(status === 'hearing' ? 1 : 0, 320);
  const seconds = useSeconds();
  // The shared values are followed by themselves. The width and the colours are captured as plain
  // values, so the worklet must be made again when they change. The clock counts seconds, and the
  // path takes milliseconds.
  const moving = useAnimatedProps(
    () => ({
      d: tracePath(width, HEIGHT, 1000 * seconds.value, levels.value, live.value, thinking.value),
      stroke: interpolateColor(hearing.value, [0, 1], [textTertiary, primary]),
    }),
    [primary, textTertiary, width],
  );
  return (
    <View aria-hidden onLayout={onLayout} style={styles.canvas}>
      <Svg width={width} height={HEIGHT}>
        <AnimatedPath fill="none" strokeWidth={1.8} strokeLinejoin="round" animatedProps={moving} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ canvas: { height: HEIGHT, overflow: 'hidden' } });
