/*
 * Draws the assistant's mark with one wing over it. The wing turns on the UI thread from `flap`,
 * so a beat needs no React render.
 */
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ZivMark } from '#/components/ziv/ZivMark';

const INK = '#151515';

interface BirdFigureProps {
  size: number;
  /** Of the band around its head. */
  color?: string | undefined;
  /** How far the wing is up, from −1 to 1. */
  flap: SharedValue<number>;
}

/** The assistant with wings. */
export function BirdFigure({ size, color, flap }: BirdFigureProps) {
  // At `flap` 1 the wing stands at 10 − 38 = −28 degrees, at −1 it is at 48.
  const beaten = useAnimatedStyle(() => ({ transform: [{ rotateZ: `${10 - 38 * flap.get()}deg` }] }));
  return (
    <View style={{ width: size, height: size }}>
      <ZivMark size={size} {...(color && { bandColor: color })} />
      <Animated.View
        style={[
          styles.wing,
          { width: size * 0.62, height: size * 0.5, left: -size * 0.36, top: size * 0.36 },
          beaten,
        ]}
      >
        <Svg width="100%" height="100%" viewBox="0 0 31 25">
          <Path
            d="M29 14C22 2 9 -1 2 5C3 8 5 9 7 9C5 11 5 13 7 15C9 16 11 16 12 15C12 18 14 20 17 20C22 21 27 19 29 14Z"
            fill="#FFFFFF"
            stroke={INK}
            strokeWidth={2.4}
            strokeLinejoin="round"
          />
        </Svg>
      </Animated.View>
    </View>
  );
}

/**
 * The pivot is the tip of the outline, at 29 of 31 across and 14 of 25 down, so the root stays put
 * while the rest swings.
 */
const styles = StyleSheet.create({ wing: { position: 'absolute', transformOrigin: '92% 56%' } });
