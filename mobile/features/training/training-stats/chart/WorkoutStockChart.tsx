/*
 * Draws workout loads as a line with a filled area and lets a finger read single points. One index
 * drives the view: at -1 the head and the dot show the latest point, otherwise the touched one.
 * The percentage compares the shown point with the first. Positions are computed from the measured
 * width, so nothing is drawn until that is known.
 */
import type { VolumePoint } from '@corvanta/shared/src/training/training-stats/volumeTrend';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useScrubGesture } from '#/hooks/useScrubGesture';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShownWidth } from '#/hooks/useShownWidth';
import { drawingOf } from '#/platform/accessibility/drawingOf';

interface WorkoutStockChartProps {
  /**
   * The type demands two points at least, which keeps `points.length - 1` from being zero where it
   * divides.
   */
  points: readonly [VolumePoint, VolumePoint, ...VolumePoint[]];
  dateOf: (point: VolumePoint) => string;
  loadOf: (point: VolumePoint) => string;
}

const HEIGHT = 120;
/** Keeps the line and its dot clear of the edges. */
const ROOM = 6;
/** Of the load itself: a steady one looks steady. */
const LEAST_RANGE = 0.2;

/** The load as a line through time. A finger that moves over it reads one moment after the other. */
export function WorkoutStockChart({ points, dateOf, loadOf }: WorkoutStockChartProps) {
  const { t } = useLocalization();
  const { primary, border } = useThemeColors();
  const [width, onLayout] = useShownWidth();
  const [selected, setSelected] = useState(-1);
  const [first] = points;
  const latest = points.at(-1) ?? first;
  // An index of -1 finds nothing and falls back to the latest point.
  const shown = points[selected] ?? latest;
  // From 1000 to 1150 reads as +15%. While the finger moves, the figure is that of the touched
  // point, not of the latest.
  const percent = Math.round((shown.volumeKg / first.volumeKg - 1) * 100);

  const loads = points.map(({ volumeKg }) => volumeKg);
  // The middle between lowest and highest load is placed at half the height.
  const middle = (Math.min(...loads) + Math.max(...loads)) / 2;
  // Loads of 1000 and 1100 differ by 100, but the range becomes 210, a fifth of their middle, so
  // small changes are not stretched over the full height.
  const range = Math.max(Math.max(...loads) - Math.min(...loads), middle * LEAST_RANGE);
  // Points are spaced evenly by their index. With 11 points on a width of 312, index 5 lies at 6 +
  // 0.5 * 300 = 156.
  const xAt = (index: number) => ROOM + (index / (points.length - 1)) * (width - 2 * ROOM);
  // Subtracts because y grows downwards in SVG. For loads of 500 and 1000 the range is 500, which
  // puts the higher at 6 and the lower at 114, both ROOM away from the edge.
  const yOf = ({ volumeKg }: VolumePoint) => HEIGHT / 2 - ((volumeKg - middle) / range) * (HEIGHT - 2 * ROOM);
  // The first point moves the pen and the others draw to it. The filled area reuses this path and
  // closes it along the bottom edge.
  const line = points.map((point, index) => `${index ? 'L' : 'M'}${xAt(index)} ${yOf(point)}`).join('');
  const place = selected < 0 ? points.length - 1 : selected;

  // The reverse of xAt, rounded to the nearest point: x = 100 in that example gives 3.13 and so
  // index 3. The clamp holds a finger beyond either end at the outermost point, and the floor of 1
  // guards a width that is not yet measured.
  const scrub = (x: number) => {
    const index = Math.round(((x - ROOM) / Math.max(1, width - 2 * ROOM)) * (points.length - 1));
    const next = clamp(index, 0, points.length - 1);
    if (next !== selected) haptics.selection();
    setSelected(next);
  };
  const gesture = useScrubGesture(scrub, () => setSelected(-1));
  return (
    <>
      <View style={styles.head}>
        <View>
          <Text variant="numberLarge">{loadOf(shown)}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {selected < 0 ? t('Now') : dateOf(shown)}
          </Text>
        </View>
        <Text variant="label" color={percent > 0 ? 'success' : 'textSecondary'}>
          {percent > 0 ? `+${percent}%` : `${percent}%`}
        </Text>
      </View>
      <GestureDetector gesture={gesture}>
        <View
          {...drawingOf(t('From {before} to {now}', { before: loadOf(first), now: loadOf(latest) }))}
          onLayout={onLayout}
          style={styles.chart}
        >
          {width > 0 && (
            <Svg width={width} height={HEIGHT}>
              <Defs>
                <LinearGradient id="load-trend" x1="0" y1="0" x2="0" y2="1">
                  <Stop offset="0" stopColor={primary} stopOpacity={0.28} />
                  <Stop offset="1" stopColor={primary} stopOpacity={0} />
                </LinearGradient>
              </Defs>
              <Path
                d={`${line}L${xAt(points.length - 1)} ${HEIGHT}L${xAt(0)} ${HEIGHT}Z`}
                fill="url(#load-trend)"
              />
              {selected >= 0 && (
                <Line x1={xAt(place)} x2={xAt(place)} y1={0} y2={HEIGHT} stroke={border} strokeWidth={1} />
              )}
              <Path d={line} fill="none" stroke={primary} strokeWidth={2.5} strokeLinejoin="round" />
              <Circle cx={xAt(place)} cy={yOf(shown)} r={5} fill={primary} />
            </Svg>
          )}
        </View>
      </GestureDetector>
      <View aria-hidden style={styles.head}>
        <Text variant="caption" color="textTertiary">
          {dateOf(first)}
        </Text>
        <Text variant="caption" color="textTertiary">
          {dateOf(latest)}
        </Text>
      </View>
    </>
  );
}

/**
 * The head style serves both the figures above the chart and the two dates below it, pushing each
 * pair to opposite ends.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline' },
  chart: { height: HEIGHT },
});
