/*
 * Shows one metric of a period as a large figure, a row of bars and a set of tabs. The tabs pick
 * the metric, which supplies the weekly values, the total and the formatting for everything above
 * them. Choosing a bar swaps the total for that bar's value and its dates, and hides the
 * comparison with the time before. Long periods are merged into runs of several weeks, so that the
 * bars fit.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import {
  type PeriodOverview,
  toWeekRuns,
  type WeekRun,
} from '@corvanta/shared/src/training/training-stats/periodOverview';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { chartDay } from './chartDay';
import { listMetrics, type Metric } from './metrics';
import { StatBars } from '#/components/stats/StatBars';

/** A phone has room for so many bars. */
const MOST_BARS = 26;

/** The period in one figure, week by week, and how it compares with the time before. */
export function TrendCard({ period }: { period: PeriodOverview }) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const metrics = useMemo(() => listMetrics(measurementSystem), [measurementSystem]);
  // Only the key is kept, and the metric is looked up on each render, so a list rebuilt for
  // another measurement system still finds the same tab.
  const [metricKey, setMetricKey] = useState('workouts');
  // The choice is stored together with the period it was made in. When another period object
  // arrives, the two no longer match and the selection reads as -1 at once, without an effect to
  // reset it. Changing the metric leaves the chosen bar as it is.
  const [chosen, setChosen] = useState({ period, bar: -1 });
  const selected = chosen.period === period ? chosen.bar : -1;
  // An unknown key falls back to the first metric; only an empty list leaves nothing to draw. The
  // return below comes after the hooks, since their order must not change between renders.
  const metric = metrics.find(({ key }) => key === metricKey) ?? metrics[0];
  if (!metric) return null;

  const { stats, before } = period;
  // A run is one bar. It can span several weeks, and its label then says that the value is a
  // weekly average.
  const runs = toWeekRuns(stats.weekly, metric.ofWeek, MOST_BARS);
  const dateOf = ({ key }: WeekRun) => chartDay(parseYmd(key), language);
  const nameOf = (run: WeekRun) =>
    run.weeks === 1
      ? t('Week of {date}', { date: dateOf(run) })
      : t('{count} weeks from {date}, weekly average', { count: run.weeks, date: dateOf(run) });
  // A metric with an empty unit is written as the bare number, without a trailing space.
  const valueOf = (value: number) => [metric.format(value), metric.unit].filter(Boolean).join(' ');
  // At -1 the lookup gives undefined, which stands for "no bar chosen" in the lines below. A
  // chosen run whose value is null is shown as 0.
  const run = runs[selected];
  return (
    <Card style={styles.card}>
      <View>
        <Text color="textSecondary">{run ? nameOf(run) : t(metric.label)}</Text>
        <View style={styles.figure}>
          <Text variant="numberLarge">{valueOf(run ? (run.value ?? 0) : metric.totalOf(stats))}</Text>
          {!run && before && <Change now={metric.totalOf(stats)} before={metric.totalOf(before)} />}
        </View>
      </View>
      <StatBars
        bars={runs.map((one) => ({
          key: one.key,
          value: one.value,
          accessibilityLabel: `${nameOf(one)}, ${valueOf(one.value ?? 0)}`,
        }))}
        selected={selected}
        onSelect={(bar) => setChosen({ period, bar })}
      />
      <View role="tablist" style={styles.tabs}>
        {metrics.map((one) => (
          <MetricTab
            key={one.key}
            metric={one}
            total={one.totalOf(stats)}
            isSelected={one === metric}
            onPress={() => setMetricKey(one.key)}
          />
        ))}
      </View>
    </Card>
  );
}

/**
 * Compares the period's total with the earlier one: 12 after 10 gives 20% with an arrow up, 8
 * after 10 gives 20% with an arrow down.
 */
function Change({ now, before }: { now: number; before: number }) {
  const { t } = useLocalization();
  // Without a positive number on both sides there is no useful ratio; a zero before would divide
  // by zero, and a zero now would always read as a loss of 100%.
  if (before <= 0 || now <= 0) return null;
  // Rounded before it is judged, so 1004 after 1000 counts as 0% and reads "As before".
  const percent = Math.round((now / before - 1) * 100);
  if (percent === 0) return <Text color="textSecondary">{t('As before')}</Text>;
  // The arrow carries the direction, so the text gets the number without its sign. Only a rise is
  // coloured; a drop stays neutral.
  const isMore = percent > 0;
  return (
    <View style={styles.change}>
      <Icon
        name={isMore ? 'arrow-up' : 'arrow-down'}
        size={14}
        color={isMore ? 'success' : 'textSecondary'}
      />
      <Text variant="labelSmall" color={isMore ? 'success' : 'textSecondary'}>
        {t('{percent}% against the time before', { percent: Math.abs(percent) })}
      </Text>
    </View>
  );
}

interface MetricTabProps {
  metric: Metric;
  /**
   * The total of the whole period; it does not follow the chosen bar.
   */
  total: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * A tab shows the compact form of its total to fit a narrow column, while the spoken label uses
 * the full form with its unit.
 */
function MetricTab({ metric, total, isSelected, onPress }: MetricTabProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const label = t(metric.label);
  return (
    <PressableScale
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      accessibilityLabel={[`${label}, ${metric.format(total)}`, metric.unit].filter(Boolean).join(' ')}
      haptic="selection"
      scaleTo={0.94}
      onPress={onPress}
      style={[
        styles.tab,
        { borderRadius: themeShape.radii.md },
        isSelected && { backgroundColor: colorWithOpacity(colors.text, 0.07) },
      ]}
    >
      <Text
        variant="numberSmall"
        color={isSelected ? 'text' : 'textSecondary'}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {metric.compact(total)}
      </Text>
      <Text
        variant="tabLabel"
        color={isSelected ? 'textSecondary' : 'textTertiary'}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {label}
      </Text>
    </PressableScale>
  );
}

/**
 * The negative margin lets the row of tabs reach a little beyond the card's content on both sides.
 * Each tab takes an equal share of the width.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  figure: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, flexWrap: 'wrap' },
  change: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  tabs: { flexDirection: 'row', marginHorizontal: -spacing.sm },
  tab: { flex: 1, alignItems: 'center', paddingVertical: spacing.sm, minHeight: 48 },
});
