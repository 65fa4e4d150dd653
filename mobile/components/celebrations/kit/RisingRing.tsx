import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Ellipse } from 'react-native-svg';

const AnimatedEllipse = Animated.createAnimatedComponent(Ellipse);

export interface RingLook {
  r: number;
  strokeWidth: number;
  opacity: number;
}

interface RisingRingProps {
  clock: SharedValue<number>;
  /** A worklet. */
  pose: (ms: number) => RingLook;
  color: string;
  centre: { x: number; y: number };
  /** The largest radius. */
  reach: number;
  /** The height of the ellipse as a share of its width: 1 faces the reader, less lies on the ground. */
  tilt?: number;
}

/** A ring that spreads and grows thin, as no view with a border could. */
export function RisingRing({ clock, pose, color, centre, reach, tilt = 1 }: RisingRingProps) {
  const look = useAnimatedProps(() => {
    const { r, strokeWidth, opacity } = pose(clock.value);
    return { rx: r, ry: r * tilt, strokeWidth, opacity };
  });
  const half = reach + 24;
  return (
    <Svg
      width={2 * half}
      height={2 * half * tilt}
      style={[{ position: 'absolute', left: centre.x - half, top: centre.y - half * tilt }]}
    >
      <AnimatedEllipse cx={half} cy={half * tilt} fill="none" stroke={color} animatedProps={look} />
    </Svg>
  );
}
