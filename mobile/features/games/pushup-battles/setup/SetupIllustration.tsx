import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const AnimatedPath = Animated.createAnimatedComponent(Path);

const FEET = { x: 22, y: 82 };
const HAND = { x: 116, y: 85 };
const LINE = { stroke: '#FFFFFF', strokeWidth: 6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const shoulderAt = (p: number) => {
  'worklet';
  return { x: 112 - 4 * p, y: 46 + 24 * p };
};

/** Somebody over a phone: with straight arms at 0, with the chest down at 1. */
export function SetupIllustration({ progress, width }: { progress: SharedValue<number>; width: number }) {
  const head = useAnimatedProps(() => {
    const p = progress.get();
    const { x, y } = shoulderAt(p);
    return { cx: x + 17, cy: y - 5 + 2 * p };
  });
  const body = useAnimatedProps(() => {
    const { x, y } = shoulderAt(progress.get());
    return { d: `M${FEET.x} ${FEET.y}L${x} ${y}` };
  });
  const arm = useAnimatedProps(() => {
    const p = progress.get();
    const { x, y } = shoulderAt(p);
    return { d: `M${x} ${y}L${x - 4 - 14 * p} ${(y + 85) / 2 + 2 * p}L${HAND.x} ${HAND.y}` };
  });
  return (
    <Svg width={width} height={(width * 70) / 160} viewBox="0 28 160 70" aria-hidden>
      <Path d="M8 92H152" stroke="rgba(255, 255, 255, 0.35)" strokeWidth={3} strokeLinecap="round" />
      <Rect x={122} y={86.5} width={24} height={4} rx={2} fill="#F5B400" />
      <AnimatedPath {...LINE} fill="none" animatedProps={body} />
      <AnimatedPath {...LINE} fill="none" animatedProps={arm} />
      <AnimatedCircle r={9} fill="#FFFFFF" animatedProps={head} />
    </Svg>
  );
}
