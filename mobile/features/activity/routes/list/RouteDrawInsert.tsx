import Animated, { Easing, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLoop } from '#/hooks/useLoop';

const WIDTH = 120;
const HEIGHT = 72;
const WAY = 'M10 58C24 20 42 16 54 32S76 62 88 44S96 14 110 12';
/** As long as the way, measured in the drawing's own points. */
const LENGTH = 168;
const ONCE = { duration: 3600, easing: Easing.linear, rest: 1 };

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A route that draws itself, over and over. */
export function RouteDrawInsert() {
  const { primary, border } = useThemeColors();
  const progress = useLoop(ONCE);
  const drawn = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - progress.value) }));
  const line = { d: WAY, fill: 'none', strokeWidth: 4, strokeLinecap: 'round' } as const;
  return (
    <Svg aria-hidden width={WIDTH} height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      <Path {...line} stroke={border} strokeDasharray="1 9" />
      <AnimatedPath {...line} stroke={primary} strokeDasharray={[LENGTH, LENGTH]} animatedProps={drawn} />
      <Circle cx={10} cy={58} r={6} fill="#22c55e" />
    </Svg>
  );
}
