/*
 * Draws a dotted arc over a horizon line and puts one circle on it for each title of the day. The
 * ends of the arc and the circles come from the same function, so they stay on one curve at any
 * width.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useHeroSize } from '../../page-kit/heroSize';
import { usePageAccent } from '../../page-kit/pageAccent';
import { DAY_TITLES } from './day.table';

const HEIGHT = 150;
const MARGIN = 36;

/** The sun's way over a day, with a place for each part of it. */
export function DayHero() {
  const { width } = useHeroSize();
  const { accent, ink } = usePageAccent();
  // A width of 390 gives (390 - 72) / 2 = 159. From 392 on, the radius stays at 160.
  const radius = Math.min((width - 2 * MARGIN) / 2, 160);
  // Squeezes the circle into an ellipse that is 110 high whatever the radius, so the arc fits the
  // fixed height.
  const flatness = (HEIGHT - 40) / radius;
  // Maps 0 to the left end, 0.5 to the top and 1 to the right end. At a width of 390 these are x
  // 36, 195 and 354, with y at 134, 24 and 134.
  const at = (share: number) => {
    const angle = Math.PI * (1 - share);
    return { x: width / 2 + radius * Math.cos(angle), y: HEIGHT - 16 - radius * flatness * Math.sin(angle) };
  };
  const [start, end] = [at(0), at(1)];
  return (
    <View aria-hidden style={styles.sky}>
      <Svg width={width} height={HEIGHT}>
        <Line
          x1={0}
          x2={width}
          y1={HEIGHT - 16}
          y2={HEIGHT - 16}
          stroke={ink}
          strokeWidth={1}
          opacity={0.4}
        />
        <Path
          d={`M ${start.x} ${start.y} A ${radius} ${radius * flatness} 0 0 1 ${end.x} ${end.y}`}
          stroke={ink}
          strokeWidth={2}
          strokeDasharray="2 8"
          strokeLinecap="round"
          fill="none"
        />
        {DAY_TITLES.map((title, index) => {
          const isNoon = index === 1;
          // The half step centres each circle in its part: five titles sit at 0.1, 0.3, 0.5, 0.7
          // and 0.9, clear of both ends.
          const { x, y } = at((index + 0.5) / DAY_TITLES.length);
          return <Circle key={title} cx={x} cy={y} r={isNoon ? 20 : 6} fill={isNoon ? accent : ink} />;
        })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ sky: { paddingTop: 40 } });
