import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useLoop } from '#/hooks/useLoop';
import { usePageAccent } from '../../page-kit/pageAccent';
import { buildPathGeometry, ROUTE_POINTS } from './routeGeometry';

const SIZE = { width: 280, height: 240 };
const WAY = buildPathGeometry(ROUTE_POINTS, SIZE);
const LAP = { duration: 12_000, easing: Easing.linear };
const DOT = 18;

/** Somebody runs around some blocks. */
export function RouteHero() {
  const { accent, ink } = usePageAccent();
  const lap = useLoop(LAP);
  const running = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(lap.value, WAY.fractions, WAY.xs) - DOT / 2 },
      { translateY: interpolate(lap.value, WAY.fractions, WAY.ys) - DOT / 2 },
    ],
  }));
  return (
    <View aria-hidden style={styles.map}>
      <Svg {...SIZE}>
        <Path
          d={WAY.d}
          stroke={colorWithOpacity(accent, 0.25)}
          strokeWidth={14}
          strokeLinejoin="round"
          strokeLinecap="round"
          fill="none"
        />
        <Path
          d={WAY.d}
          stroke={ink}
          strokeWidth={4}
          strokeLinejoin="round"
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
      <Animated.View style={[styles.runner, { backgroundColor: ink }, running]} />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { ...SIZE, marginTop: 28 },
  runner: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 3,
    borderColor: '#ffffff',
  },
});
