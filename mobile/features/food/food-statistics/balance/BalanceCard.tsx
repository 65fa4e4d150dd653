import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { energyBalance, weeklyBalance } from '@corvanta/shared/src/food/nutrition-stats/energyBalance';
import type { WeightTrend } from '@corvanta/shared/src/food/nutrition-stats/weightTrend';
import { KCAL_PER_KG } from '@corvanta/shared/src/food/nutrition-target/energyNeeds';
import { formatBodyWeightDelta } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { StatTile } from '#/components/rows/StatTile';
import { StatsSection } from '#/components/stats/StatsSection';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { BalanceBars } from './BalanceBars';

interface BalanceCardProps {
  period: DiaryPeriod;
  accent: string;
  weight: WeightTrend | null;
  onExplain: () => void;
}

const MOST_WEEKS = 26;

/** What the person eats beyond what they burn, or below it, and whether the scale agrees. */
export function BalanceCard({ period, accent, weight, onExplain }: BalanceCardProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const unit = useEnergyUnit();
  const weekStart = useWeekStartsOn();
  const { days, targetKcal, maintenance } = period;
  const baseline = maintenance ?? targetKcal;
  const { avgDelta, countedDays } = energyBalance(days, baseline, targetKcal);
  if (baseline <= 0 || countedDays === 0) return null;
  const weeks = weeklyBalance(days, baseline, weekStart).slice(-MOST_WEEKS);
  const delta = Math.round(avgDelta);
  const pace = (kgPerWeek: number) =>
    formatBodyWeightDelta(kgPerWeek, measurementSystem, { maximumFractionDigits: 2 });
  return (
    <StatsSection
      title={t('Energy balance')}
      line={maintenance ? t('What you eat against what you burn.') : t('What you eat against your plan.')}
      action={
        <IconHitboxButton accessibilityLabel={t('How this is worked out')} onPress={onExplain}>
          <Icon name="information-circle-outline" color="textSecondary" />
        </IconHitboxButton>
      }
    >
      <View style={styles.figure}>
        <Text variant="numberLarge">{`${delta > 0 ? '+' : ''}${wholeText(delta)}`}</Text>
        <Text color="textSecondary">{t('{unit} a day', { unit })}</Text>
      </View>
      <BalanceBars weeks={weeks} accent={accent} underIsGood={period.underIsGood} />
      {maintenance !== null && (
        <View style={styles.tiles}>
          <StatTile
            item={{
              key: 'diary',
              label: t('Diary pace'),
              value: pace((avgDelta * 7) / KCAL_PER_KG),
              unit: t('a week'),
            }}
          />
          <StatTile
            item={{
              key: 'scale',
              label: t('On the scale'),
              value: weight ? pace(weight.kgPerWeek) : '–',
              ...(weight && { unit: t('a week') }),
            }}
          />
        </View>
      )}
    </StatsSection>
  );
}

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  tiles: { flexDirection: 'row', gap: spacing.lg },
});
