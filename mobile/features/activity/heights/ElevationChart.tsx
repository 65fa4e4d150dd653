import type { ElevationSample } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useShownWidth } from '#/hooks/useShownWidth';

const HEIGHT = 150;
/** Room for the dot on the summit. */
const ROOM = 8;
const GUIDES = [0, 0.5, 1];
const WAY = '#34d399';
const SUMMIT = '#fbbf24';
/** On flat ground a few metres are no mountain. */
const LEAST_RANGE_M = 20;

interface ElevationChartProps {
  profile: readonly ElevationSample[];
  /** Marks a place: 0 is the start, 1 the end. */
  cursor?: number | undefined;
}

/** Heights along a route, the highest one marked. */
export function ElevationChart({ profile, cursor }: ElevationChartProps) {
  const { border, text } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const { line, summit } = useMemo(() => toChart(profile, width), [profile, width]);
  if (!summit) return null;
  return (
    <View onLayout={onLayout}>
      <Svg aria-hidden width={width} height={HEIGHT}>
        {GUIDES.map((share) => {
          const y = ROOM + share * (HEIGHT - 2 * ROOM);
          return <Line key={share} x1={0} x2={width} y1={y} y2={y} stroke={border} strokeDasharray="3 5" />;
        })}
        <Path d={`M${ROOM} ${HEIGHT}L${line}L${width - ROOM} ${HEIGHT}Z`} fill={WAY} fillOpacity={0.18} />
        <Path d={`M${line}`} fill="none" stroke={WAY} strokeWidth={2.5} strokeLinejoin="round" />
        <Circle cx={summit.x} cy={summit.y} r={5} fill={SUMMIT} />
        {cursor !== undefined && (
          <Line
            x1={ROOM + cursor * (width - 2 * ROOM)}
            x2={ROOM + cursor * (width - 2 * ROOM)}
            y1={0}
            y2={HEIGHT}
            stroke={text}
            strokeWidth={2}
          />
        )}
      </Svg>
    </View>
  );
}

function toChart(profile: readonly ElevationSample[], width: number) {
  const samples = profile.flatMap(({ distanceMeters, altitudeMeters }) =>
    typeof distanceMeters === 'number' ? { along: distanceMeters, height: altitudeMeters } : [],
  );
  const heights = samples.map(({ height }) => height);
  const lowest = Math.min(...heights);
  const range = Math.max(LEAST_RANGE_M, Math.max(...heights) - lowest);
  const length = samples.at(-1)?.along || 1;
  const places = samples.map(({ along, height }) => ({
    x: ROOM + (along / length) * (width - 2 * ROOM),
    y: HEIGHT - ROOM - ((height - lowest) / range) * (HEIGHT - 2 * ROOM),
  }));
  return {
    line: places.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L'),
    summit: places[heights.indexOf(Math.max(...heights))],
  };
}
