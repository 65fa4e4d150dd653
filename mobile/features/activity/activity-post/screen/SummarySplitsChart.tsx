import type { ActivityStat } from '@corvanta/shared/src/activity/activityStats';
import { makeSplitScale, splitBarFraction, splitDisplayValue } from '@corvanta/shared/src/activity/splitBars';
import { speedUnitLabel, paceUnitLabel } from '@corvanta/shared/src/activity/runFigures';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ExtremeStats } from '#/features/activity/heights/ExtremeStats';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';

interface ChartSplit {
  /** "3", or the length of the last stretch. */
  label: string;
  paceSecPerKm: number;
}

interface SummarySplitsChartProps {
  splits: readonly ChartSplit[];
  averagePace: number;
  /** The time that somebody stood is in these paces. The activity's own pace leaves it out. */
  hasStops: boolean;
  units: MeasurementSystem;
  mode: 'pace' | 'speed';
  color: string;
  /** The fastest, the average and the slowest. */
  stats: readonly ActivityStat[];
}

const COMPACT_ROW_THRESHOLD = 15;
const GROWTH = { duration: 450 };

/** How fast each kilometre or mile was, beside the average. */
export function SummarySplitsChart({
  splits,
  averagePace,
  hasStops,
  units,
  mode,
  color,
  stats,
}: SummarySplitsChartProps) {
  const { t } = useLocalization();
  const { textSecondary } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(reducedMotion ? 1 : 0);
  useEffect(() => progress.set(reducedMotion ? 1 : withTiming(1, GROWTH)), [progress, reducedMotion]);
  const scale = makeSplitScale(splits.map(({ paceSecPerKm }) => paceSecPerKm));
  if (!scale) return null;
  const isCompact = splits.length > COMPACT_ROW_THRESHOLD;
  const unit = t(mode === 'speed' ? speedUnitLabel(units) : paceUnitLabel(units));
  const average = splitDisplayValue(averagePace, units, mode);
  const markerShare = splitBarFraction(averagePace, scale);
  const marker = `${markerShare * 100}%` as const;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Text variant="h4" role="heading" style={styles.grow}>
          {t('Splits')}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {hasStops ? t('{unit}, with stops', { unit }) : unit}
        </Text>
      </View>
      <View style={styles.caption}>
        <Text
          variant="caption"
          color="textSecondary"
          align={markerShare > 0.5 ? 'right' : 'left'}
          style={markerShare > 0.5 ? { width: marker } : { marginLeft: marker }}
        >
          {t('average {pace}', { pace: average })}
        </Text>
      </View>
      <View style={[styles.rows, isCompact && styles.compactRows]}>
        {splits.map(({ label, paceSecPerKm }) => (
          <SplitBarRow
            key={label}
            label={label}
            value={splitDisplayValue(paceSecPerKm, units, mode)}
            fraction={splitBarFraction(paceSecPerKm, scale)}
            {...{ isCompact, progress, color }}
          />
        ))}
        <View style={styles.overBars}>
          <View style={[styles.average, { left: marker, backgroundColor: textSecondary }]} />
        </View>
      </View>
      <ExtremeStats stats={stats} hasUnitAbove />
    </Card>
  );
}

interface SplitBarRowProps {
  label: string;
  value: string;
  fraction: number;
  isCompact: boolean;
  progress: SharedValue<number>;
  color: string;
}

function SplitBarRow({ label, value, fraction, isCompact, progress, color }: SplitBarRowProps) {
  const growing = useAnimatedStyle(() => ({
    width: `${Math.min(100, Math.max(0, fraction * 100 * progress.value))}%`,
  }));
  const variant = isCompact ? 'caption' : 'labelSmall';
  return (
    <View {...readAs(`${label}: ${value}`)} style={styles.row}>
      <Text variant={variant} color="textSecondary" style={styles.label}>
        {label}
      </Text>
      <View style={styles.grow}>
        <Animated.View
          style={[styles.bar, isCompact && styles.compactBar, { backgroundColor: color }, growing]}
        />
      </View>
      <Text variant={variant} align="right" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const LABEL_WIDTH = 32;
const VALUE_WIDTH = 48;

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  rows: { gap: spacing.sm },
  compactRows: { gap: 2 },
  grow: { flex: 1 },
  bar: { height: 16, borderRadius: 6 },
  compactBar: { height: 8, borderRadius: 4 },
  label: { width: LABEL_WIDTH },
  value: { width: VALUE_WIDTH, fontVariant: ['tabular-nums'] },
  caption: {
    marginLeft: LABEL_WIDTH + spacing.sm,
    marginRight: VALUE_WIDTH + spacing.sm,
    marginBottom: -spacing.sm,
  },
  overBars: {
    ...StyleSheet.absoluteFill,
    left: LABEL_WIDTH + spacing.sm,
    right: VALUE_WIDTH + spacing.sm,
    pointerEvents: 'none',
  },
  average: { position: 'absolute', top: 0, bottom: 0, width: 1 },
});
