import { type CalorieBar, calorieBars } from '@corvanta/shared/src/food/nutrition-stats/calorieBars';
import { dayPillVerdict } from '@corvanta/shared/src/food/nutrition-stats/dayPillVerdict';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { macroAverages } from '@corvanta/shared/src/food/nutrition-stats/targetAdherence';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { StatBars } from '#/components/stats/StatBars';
import { StatBarsLegend } from '#/components/stats/StatBarsLegend';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { barLabel, periodName } from '../periodTexts';
import { useVerdictColor } from '../useVerdictColor';
import { AdherenceSplit } from './AdherenceSplit';

interface CalorieTrendCardProps {
  period: DiaryPeriod;
  accent: string;
}

/** What was eaten over time, against the plan. */
export function CalorieTrendCard({ period, accent }: CalorieTrendCardProps) {
  const { t, language } = useLocalization();
  const unit = useEnergyUnit();
  const weekStart = useWeekStartsOn();
  const colorOf = useVerdictColor(accent);
  const [chosen, setChosen] = useState({ period, bar: -1 });
  const selected = chosen.period === period ? chosen.bar : -1;
  const { days, logged, range, grain, targetKcal, maintenance, underIsGood } = period;
  const bars = useMemo(
    () => calorieBars(logged, range, targetKcal, grain, weekStart),
    [logged, grain, range, targetKcal, weekStart],
  );
  const average = macroAverages(days, targetKcal)?.kcal ?? null;
  const shown = bars[selected];
  const kcal = shown ? shown.kcal : average;

  const nameOf = (bar: CalorieBar) => periodName(bar, grain, language, t);
  const colorOfBar = (bar: CalorieBar) =>
    colorOf(
      bar.kcal === null
        ? 'empty'
        : dayPillVerdict(Math.round(bar.kcal), targetKcal, {
            dayIsOver: grain !== 'day' || bar.to < range.to,
            underIsGood,
          }),
    );
  const lines = [
    ...(targetKcal > 0 ? [{ key: 'plan', value: targetKcal, label: t('Your plan') }] : []),
    ...(maintenance ? [{ key: 'burnt', value: maintenance, label: t('What you burn'), dotted: true }] : []),
  ];
  return (
    <Card style={styles.card}>
      <View>
        <Text color="textSecondary">{shown ? nameOf(shown) : t('A day, on average')}</Text>
        <View style={styles.figure}>
          <Text variant="numberLarge">{kcal === null ? '–' : wholeText(kcal)}</Text>
          <Text color="textSecondary">{unit}</Text>
          {kcal !== null && targetKcal > 0 && <AgainstPlan kcal={kcal} targetKcal={targetKcal} />}
        </View>
      </View>
      <StatBars
        bars={bars.map((bar) => ({
          key: bar.from,
          value: bar.kcal === null ? null : Math.round(bar.kcal),
          // Without a plan no day is better than another.
          color: targetKcal > 0 ? colorOfBar(bar) : accent,
          muted: bar.countedDays === 0,
          label: barLabel(bar, grain, language, bars.length),
          accessibilityLabel:
            bar.kcal === null
              ? t('{time}, nothing logged', { time: nameOf(bar) })
              : t('{time}, {count} calories', { time: nameOf(bar), count: wholeText(bar.kcal) }),
        }))}
        lines={lines}
        selected={selected}
        onSelect={(bar) => setChosen({ period, bar })}
      />
      {lines.length > 0 && <StatBarsLegend items={lines} />}
      {targetKcal > 0 && <AdherenceSplit period={period} accent={accent} />}
    </Card>
  );
}

function AgainstPlan({ kcal, targetKcal }: { kcal: number; targetKcal: number }) {
  const { t } = useLocalization();
  const difference = Math.round(kcal - targetKcal);
  const count = wholeText(Math.abs(difference));
  return (
    <Text variant="labelSmall" color="textSecondary" style={styles.difference}>
      {difference === 0
        ? t('As planned')
        : difference > 0
          ? t('{count} above your plan', { count })
          : t('{count} below your plan', { count })}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs, flexWrap: 'wrap' },
  difference: { marginLeft: spacing.sm },
});
