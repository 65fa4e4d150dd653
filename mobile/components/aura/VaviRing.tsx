import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Rect } from 'react-native-svg';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { auraColorAt } from './auraColors';
import { RING_WIDTH, ringShape } from './ringShape';
import { useAuraPhase } from './useAuraPhase';

interface VaviRingProps {
  width: number;
  height: number;
  radius?: number | undefined;
}

const AnimatedRect = Animated.createAnimatedComponent(Rect);
/** The line is so thin that pieces of one colour each look like a gradient. */
const PIECES = 32;
const PIECE_NUMBERS = Array.from({ length: PIECES }, (_, index) => index);

/**
 * A thin rainbow line around a rounded box, with moving colours. They stand still when the person wants less motion.
 */
export function VaviRing({ width, height, radius = height / 2 }: VaviRingProps) {
  const phase = useAuraPhase(useReducedMotion());
  return (
    <View style={[styles.ring, { width, height }]}>
      <Svg width={width} height={height}>
        {PIECE_NUMBERS.map((piece) => (
          <RingPiece key={piece} share={piece / PIECES} phase={phase} {...ringShape(width, height, radius)} />
        ))}
      </Svg>
    </View>
  );
}

interface RingPieceProps extends ReturnType<typeof ringShape> {
  /** Where on the ring the piece begins. */
  share: number;
  phase: SharedValue<number>;
}

/** A whole ring each, of which only a dash is drawn. */
function RingPiece({ share, phase, lineWidth, lineHeight, lineRadius, length }: RingPieceProps) {
  const dash = length / PIECES + 0.5;
  const animatedProps = useAnimatedProps(
    () => ({ strokeDashoffset: -(share + phase.value) * length }),
    [length, share],
  );
  return (
    <AnimatedRect
      x={RING_WIDTH / 2}
      y={RING_WIDTH / 2}
      width={lineWidth}
      height={lineHeight}
      rx={lineRadius}
      fill="none"
      stroke={auraColorAt(share)}
      strokeWidth={RING_WIDTH}
      strokeDasharray={[dash, length - dash]}
      strokeDashoffset={-share * length}
      animatedProps={animatedProps}
    />
  );
}

const styles = StyleSheet.create({ ring: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
