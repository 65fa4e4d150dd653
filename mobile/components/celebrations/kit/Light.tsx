import type { ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { Actor } from './Actor';
import { Glow } from './Glow';

interface LightProps {
  clock: SharedValue<number>;
  /** Its middle. */
  x: number;
  y: number;
  size: number;
  color: string;
  /** How bright its middle is. */
  strength: number;
  /** A worklet, as an actor has. */
  pose: (ms: number) => ViewStyle;
}

/** Light behind something, which grows and fades with the scene. */
export const Light = ({ clock, x, y, size, color, strength, pose }: LightProps) => (
  <Actor clock={clock} pose={pose} style={{ left: x - size / 2, top: y - size / 2 }}>
    <Glow size={size} color={color} opacity={strength} />
  </Actor>
);
