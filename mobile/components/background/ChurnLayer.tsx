import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg from 'react-native-svg';
import type { ThemeChrome } from '../theme/themeTypes';
import { type Swirl, SwirlArms } from './PortalSwirl';
import { portalIn, swirlArms } from './swirlArms';

interface ChurnLayerProps {
  swirl: Swirl;
  instability: ThemeChrome['instability'];
}

const TURN = { duration: 90_000, easing: Easing.linear };

/** The portal's arms, which turn slowly. Now and then the portal is unstable for a moment. */
export function ChurnLayer({ swirl, instability }: ChurnLayerProps) {
  const { width, height } = useWindowDimensions();
  const { x, y, radius } = portalIn(width, height);
  const turn = useSharedValue(0);
  const jolt = useJolts(instability);
  useEffect(() => {
    turn.set(withRepeat(withTiming(1, TURN), -1));
  }, [turn]);
  const style = useAnimatedStyle(() => ({
    opacity: 1 - 0.5 * Math.abs(jolt.value),
    transform: [{ translateX: jolt.value * 6 }, { rotate: `${turn.value * 360}deg` }],
  }));
  const size = radius * 2 + 4;
  const centre = size / 2;
  return (
    <Animated.View
      style={[styles.layer, { left: x - centre, top: y - centre, width: size, height: size }, style]}
    >
      <Svg width={size} height={size}>
        <SwirlArms swirl={swirl} arms={swirlArms({ x: centre, y: centre, radius })} />
      </Svg>
    </Animated.View>
  );
}

/** Between -1 and 1 during a jolt, else 0. Jolts come at random, so many seconds apart on average. */
function useJolts({ meanIntervalSec, durationMs }: ThemeChrome['instability']) {
  const jolt = useSharedValue(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const waitForNext = () => {
      const seconds = -Math.log(1 - Math.random()) * meanIntervalSec;
      timer = setTimeout(() => {
        const swing = { duration: durationMs / 4 };
        jolt.set(
          withSequence(
            withTiming(1, swing),
            withTiming(-1, swing),
            withTiming(0.5, swing),
            withTiming(0, swing),
          ),
        );
        waitForNext();
      }, seconds * 1000);
    };
    waitForNext();
    return () => clearTimeout(timer);
  }, [durationMs, jolt, meanIntervalSec]);
  return jolt;
}

const styles = StyleSheet.create({ layer: { position: 'absolute' } });
