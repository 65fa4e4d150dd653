/*
 * Draws a track and, if there is an `arc`, a second circle of the same shape on top of it, with
 * the children centred inside. How much of the arc shows is up to the caller, who passes the dash
 * offset; the dashes and their starting point are set here.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface RingFrameProps {
  size: number;
  stroke: number;
  trackColor: string;
  /** What fills the ring, clockwise from the top: its colour, and an offset between 0 and `ringLength`. */
  arc: Pick<ComponentProps<typeof AnimatedCircle>, 'stroke' | 'animatedProps'> | null;
  children?: ReactNode;
}

/**
 * The circumference along the middle of the stroke: a size of 100 and a stroke of 10 give about
 * 282.7. An offset must be worked out with the same size and stroke that the frame gets, or the
 * share shown is wrong.
 */
export const ringLength = (size: number, stroke: number) => Math.PI * (size - stroke);

/** A ring around what it is about. */
export function RingFrame({ size, stroke, trackColor, arc, children }: RingFrameProps) {
  // One dash and one gap, each this long: an offset of 0 shows the whole ring, and half the length
  // shows half of it. SVG circles start at three o'clock, hence the turn by -90 degrees.
  const length = ringLength(size, stroke);
  // Half of the stroke lies outside the radius, so for 100 and 10 the ring ends at 45 + 5, exactly
  // at the edge of the box.
  const circle = { cx: size / 2, cy: size / 2, r: (size - stroke) / 2, strokeWidth: stroke, fill: 'none' };
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={trackColor} />
          {arc && (
            <AnimatedCircle
              {...circle}
              {...arc}
              strokeLinecap="round"
              strokeDasharray={[length, length]}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
