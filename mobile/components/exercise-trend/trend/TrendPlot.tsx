/*
 * Draws a finished layout: the points arrive as positions inside `box`, not as values. Grid lines
 * and labels are placed by `tickY` from the same ticks and the same box, which keeps them level
 * with each other. What is drawn later covers what came before, so the order runs from the grid
 * and the fill over the two lines to the dots and the picked session. The labels are native texts
 * laid over the drawing.
 */
import { monotonePath, type PlotBox, type PlotPoint, tickY } from '@corvanta/shared/src/utils/trend';
import type { TrendAxis } from '@corvanta/shared/src/training/exercises/trendTexts';
import { StyleSheet, View } from 'react-native';
import { Circle, Defs, Line, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

interface TrendPlotProps {
  axis: TrendAxis;
  box: PlotBox;
  line: readonly PlotPoint[];
  buddyLine: readonly PlotPoint[] | undefined;
  selected: PlotPoint | undefined;
  accent?: string | undefined;
}

/** More dots than this would hide the line. */
const MOST_DOTS = 16;
/**
 * Half of this is taken off a tick's y to centre the label on its grid line: a tick at 60 puts the
 * label's top at 52.
 */
const LABEL_HEIGHT = 16;

export function TrendPlot({ axis, box, line, buddyLine, selected, accent }: TrendPlotProps) {
  const colors = useThemeColors();
  const color = accent ?? colors.primary;
  // Margins that are left out count as 0. With a left margin of 50 the labels are 42 wide, which
  // keeps 8 free before the plot.
  const { width, height, left = 0, right = 0, bottom = 0 } = box;
  const path = monotonePath(line);
  // Both are undefined for an empty line and the same point for a single one. The fill therefore
  // also asks for more than one point, as it needs two to enclose an area.
  const [first, last] = [line[0], line.at(-1)];
  // The lower edge of the fill: with a height of 180 and a bottom margin of 12, the path drops to
  // 168, runs back below the first point and closes.
  const ground = height - bottom;
  // Without a picked session the big dot rests on the last point. The upright line has no such
  // fallback.
  const marked = selected ?? last;
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient id="trend-fill" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={color} stopOpacity={0.28} />
            <Stop offset="1" stopColor={color} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        {axis.ticks.map((tick) => (
          <Line
            key={tick}
            x1={left}
            x2={width - right}
            y1={tickY(tick, axis.ticks, box)}
            y2={tickY(tick, axis.ticks, box)}
            stroke={colors.borderLight}
            strokeWidth={1}
          />
        ))}
        {first && last && line.length > 1 && (
          <Path d={`${path} L${last.x},${ground} L${first.x},${ground} Z`} fill="url(#trend-fill)" />
        )}
        {buddyLine && (
          <Path
            d={monotonePath(buddyLine)}
            fill="none"
            stroke={colors.secondary}
            strokeWidth={2}
            strokeDasharray="5 5"
          />
        )}
        <Path d={path} fill="none" stroke={color} strokeWidth={2.5} strokeLinecap="round" />
        {line.length <= MOST_DOTS &&
          line.map(({ x, y }) => <Circle key={x} cx={x} cy={y} r={2.5} fill={color} />)}
        {selected && (
          <Line
            x1={selected.x}
            x2={selected.x}
            y1={0}
            y2={ground}
            stroke={colors.textTertiary}
            strokeWidth={1}
          />
        )}
        {marked && (
          <Circle cx={marked.x} cy={marked.y} r={5.5} fill={color} stroke={colors.card} strokeWidth={2.5} />
        )}
      </Svg>
      {axis.ticks.map((tick) => (
        <Text
          key={tick}
          variant="caption"
          color="textTertiary"
          numberOfLines={1}
          style={[styles.label, { width: left - 8, top: tickY(tick, axis.ticks, box) - LABEL_HEIGHT / 2 }]}
        >
          {axis.formatTick(tick)}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ label: { position: 'absolute', left: 0, textAlign: 'right' } });
