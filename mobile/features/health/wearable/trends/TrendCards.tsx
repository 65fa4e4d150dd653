import { BODY_BATTERY_NAME } from '@corvanta/shared/src/health/garminNames';
import type { WearableHealthDay } from '@corvanta/shared/src/health/WearableHealth';
import { distinctCredits, planCredits } from '@corvanta/shared/src/health/wearableCredits';
import { metricSources, type WearableMetric } from '@corvanta/shared/src/health/wearableSnapshot';
import { METRIC_STYLE } from '@corvanta/shared/src/health/wearableStyles';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SleepStages } from './SleepStages';
import { TrendCard } from './TrendCard';
import { toTrendSlots, type TrendSlot } from './trendSlots';

interface TrendCardsProps {
  days: readonly WearableHealthDay[];
  dates: readonly string[];
  today: string;
  /** Another window is on its way. */
  isDimmed: boolean;
}

const METRICS: readonly WearableMetric[] = [
  'sleep',
  'hrv',
  'restingHeartRate',
  'bodyBatteryHigh',
  'bodyBatteryLow',
  'stress',
];
const FULL = 100;

const rounded = ({ value }: TrendSlot) => String(Math.round(value ?? 0));

export function TrendCards({ days, dates, today, isDimmed }: TrendCardsProps) {
  const { t } = useLocalization();
  const sourcesOf = (metrics: readonly WearableMetric[]) =>
    metrics.flatMap((metric) => metricSources(days, metric));
  const { perMetric } = planCredits(sourcesOf(METRICS));
  const creditOf = (...metrics: WearableMetric[]) =>
    perMetric ? distinctCredits(sourcesOf(metrics)).join(', ') || null : null;
  const slotsOf = (metric: WearableMetric, low?: WearableMetric) => toTrendSlots(days, dates, metric, low);
  return (
    <View style={[styles.cards, isDimmed && styles.dimmed]}>
      <TrendCard
        title={t('Sleep')}
        look={METRIC_STYLE.sleep}
        kind="night"
        today={today}
        slots={slotsOf('sleep')}
        toFigure={({ value }) => ({ value: formatDurationReadable((value ?? 0) * 60) })}
        credit={creditOf('sleep')}
      >
        {(shown) => <SleepStages sleep={days.find(({ date }) => date === shown)?.sleep} />}
      </TrendCard>
      <TrendCard
        title={t('Heart rate variability')}
        look={METRIC_STYLE.hrv}
        chart="line"
        today={today}
        slots={slotsOf('hrv')}
        toFigure={(slot) => ({ value: rounded(slot), unit: t('ms') })}
        credit={creditOf('hrv')}
      />
      <TrendCard
        title={t('Resting heart rate')}
        look={METRIC_STYLE.restingHeartRate}
        chart="line"
        today={today}
        slots={slotsOf('restingHeartRate')}
        toFigure={(slot) => ({ value: rounded(slot), unit: t('bpm') })}
        credit={creditOf('restingHeartRate')}
      />
      <TrendCard
        title={BODY_BATTERY_NAME}
        look={METRIC_STYLE.bodyBattery}
        top={FULL}
        today={today}
        slots={slotsOf('bodyBatteryHigh', 'bodyBatteryLow')}
        toFigure={({ value, low }) => ({
          value: low ? `${Math.round(low)}–${Math.round(value ?? 0)}` : String(Math.round(value ?? 0)),
        })}
        credit={creditOf('bodyBatteryHigh', 'bodyBatteryLow')}
      />
      <TrendCard
        title={t('Stress')}
        look={METRIC_STYLE.stress}
        today={today}
        slots={slotsOf('stress')}
        toFigure={(slot) => ({ value: rounded(slot) })}
        credit={creditOf('stress')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: spacing.lg },
  dimmed: { opacity: 0.5 },
});
