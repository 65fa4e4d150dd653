import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { SKY_THEMES } from './skyThemes.table';
import type { StageGeometry } from './stageGeometry';

interface SkyLayerProps {
  index: number;
  level: SharedValue<number>;
  geometry: StageGeometry;
}

const STOPS = [0, 0.55, 1];

/** One sky over the others. The first is always there, so that nothing shines through while two change places. */
export function SkyLayer({ index, level, geometry }: SkyLayerProps) {
  const shown = useAnimatedStyle(() => {
    if (index === 0) return { opacity: 1 };
    const count = SKY_THEMES.length;
    const place = ((level.get() % count) + count) % count;
    const over = place - index; // from −1 it rises, from 0 the next one covers it
    if (over <= -1 || over >= 1) return { opacity: 0 };
    if (over <= 0) return { opacity: 1 + over };
    // Nothing covers the last one: it goes, and the first is there again.
    return { opacity: index === count - 1 ? 1 - over : 1 };
  });
  const { sky } = SKY_THEMES[index] ?? { sky: [] };
  const id = `battle-sky-${index}`;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, shown]}>
      <Svg width={geometry.width} height={geometry.groundY}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {sky.map((colour, place) => (
              <Stop key={colour} offset={STOPS[place] ?? 1} stopColor={colour} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width={geometry.width} height={geometry.groundY} fill={`url(#${id})`} />
      </Svg>
    </Animated.View>
  );
}
