/*
 * Draws one tracking technique as a row that can be selected, with a live dot, a gauge, a chart of
 * recent movement and a line of figures. The parent passes in the frames and any summary; the row
 * keeps only the measured width of its chart. Rate and loss are worked out from the frames at each
 * render, while jitter, range, repetitions and precision come from the summary.
 */
import type { TrackingTechnique } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LAB_WINDOW_MS, type LabFrame, lostShare, rateHz, type TechniqueSummary } from './labMetrics';

const ACCENT = '#F5B400';
const LIVE = '#3DDC84';
const QUIET = 'rgba(255, 255, 255, 0.25)';
const RATE_WINDOW_MS = 2000;
/**
 * With travel between 0 and 1 the line runs from 2 to 32 within a height of 34, which leaves room
 * for the stroke at both edges.
 */
const CHART = { height: 34, base: 32, tall: 30 };

interface TechniqueRowProps {
  technique: TrackingTechnique;
  /** As they were at the last drawing. */
  track: { frames: readonly LabFrame[]; live: boolean; travel: number } | undefined;
  result: TechniqueSummary | undefined;
  rank: number | null;
  selected: boolean;
  inUse: boolean;
  onPress: () => void;
}

/** How one technique sees the same movement. */
export function TechniqueRow({
  technique,
  track,
  result,
  rank,
  selected,
  inUse,
  onPress,
}: TechniqueRowProps) {
  const { t } = useLocalization();
  // Stays 0 until the first layout, and the chart isn't drawn before that.
  const [width, setWidth] = useState(0);
  const frames = track?.frames ?? [];
  // Time is taken from the newest frame and not from the clock, so the chart stands still when
  // frames stop coming.
  const now = frames.at(-1)?.ts ?? 0;
  const rate = Math.round(rateHz(frames, RATE_WINDOW_MS, now));
  const lost = Math.round(lostShare(frames.filter(({ ts }) => ts > now - RATE_WINDOW_MS)) * 100);
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityState={{ selected }}
      accessibilityLabel={technique.name}
      onPress={onPress}
      style={[styles.row, selected && styles.selected]}
    >
      <View style={styles.head}>
        <View style={[styles.dot, { backgroundColor: track?.live ? LIVE : QUIET }]} />
        <Text variant="label" color="#FFFFFF">
          {technique.name}
        </Text>
        {inUse && (
          <Text variant="caption" color={ACCENT}>
            {t('In games')}
          </Text>
        )}
        {rank !== null && (
          <Text variant="label" color={rank === 1 ? ACCENT : '#FFFFFF'}>
            #{rank}
          </Text>
        )}
        <View style={styles.gauge}>
          <View style={[styles.fill, { width: `${Math.round((1 - (track?.travel ?? 0)) * 100)}%` }]} />
        </View>
      </View>
      <View style={styles.chart} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width > 0 && (
          <Svg width={width} height={CHART.height}>
            <Path
              d={chartPath(frames, now, width)}
              stroke={selected ? ACCENT : '#FFFFFF'}
              strokeWidth={2}
              fill="none"
            />
          </Svg>
        )}
      </View>
      <Text variant="caption" color="rgba(255, 255, 255, 0.75)">
        {statsLine(rate, lost, result)}
      </Text>
      <Text variant="caption" color="rgba(255, 255, 255, 0.55)">
        {technique.how}
      </Text>
    </PressableScale>
  );
}

/**
 * Keeps a measured zero apart from a missing value: 0 with two digits gives "0.00", null gives a
 * dash.
 */
const orDash = (value: number | null, digits: number, unit = '') =>
  value === null ? '–' : `${value.toFixed(digits)}${unit}`;

function statsLine(rate: number, lost: number, result: TechniqueSummary | undefined) {
  const line = `${rate} Hz · lost ${lost}%`;
  if (!result) return line;
  const { jitter, range, reps, precision } = result;
  return `${line} · jitter ${orDash(jitter, 2, '%')} · range ${orDash(range, 2, '×')} · ${reps} reps · precision ${orDash(precision, 0)}`;
}

/** A frame without a reading breaks the line. */
function chartPath(frames: readonly LabFrame[], now: number, width: number) {
  // Tells whether the pen is down. The first reading, and the first after a gap, starts a new
  // piece with M; the others draw on with L.
  let isJoined = false;
  return frames
    .map(({ ts, proximity, travel }) => {
      if (proximity === null) {
        isJoined = false;
        return '';
      }
      // The newest frame sits at the right edge, and one that is half of `LAB_WINDOW_MS` old sits
      // in the middle.
      const x = width * (1 - (now - ts) / LAB_WINDOW_MS);
      // SVG counts y downwards: a travel of 0 gives 2, near the top, and a travel of 1 gives 32,
      // at the base.
      const y = CHART.base - (1 - travel) * CHART.tall;
      const point = `${isJoined ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`;
      isJoined = true;
      return point;
    })
    .join('');
}

const styles = StyleSheet.create({
  row: {
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.07)',
  },
  selected: { backgroundColor: 'rgba(255, 255, 255, 0.14)' },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 10, height: 10, borderRadius: 5 },
  gauge: { flex: 1, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: QUIET },
  fill: { height: 6, backgroundColor: '#FFFFFF' },
  chart: { height: CHART.height },
});
