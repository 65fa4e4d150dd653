import {
  formatBodyWeight,
  formatBodyWeightDelta,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { goalTypeForWeights } from '@corvanta/shared/src/food/nutrition-target/weightGoal';
import { Text } from '#/components/type/Text';
import { NoLossNote } from '#/features/food/targets/NoLossNote';
import { StatWheels } from '#/features/food/targets/StatWheels';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GlassPanel } from './GlassPanel';
import type { StepContext } from './stepContext';

export function GoalWeightStep({ f }: StepContext) {
  const { t } = useLocalization();
  const change = f.goalWeightKg - f.weightKg;
  return (
    <GlassPanel>
      <StatWheels
        stat="goalWeightKg"
        value={f.goalWeightKg}
        system={f.ms}
        visibleRows={5}
        onChange={(goalWeightKg) => f.change({ goalWeightKg })}
      />
      <Text color="textSecondary" align="center" accessibilityLiveRegion="polite">
        {goalTypeForWeights(f.weightKg, f.goalWeightKg) === 'MAINTAIN'
          ? t('That is what you weigh now.')
          : t('{change} from your {weight} now', {
              change: formatBodyWeightDelta(change, f.ms, { minimumFractionDigits: 0 }),
              weight: formatBodyWeight(f.weightKg, f.ms),
            })}
      </Text>
      {change < 0 && <NoLossNote person={f} goalWeightKg={f.goalWeightKg} />}
    </GlassPanel>
  );
}
