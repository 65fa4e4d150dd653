import { wholeText } from '@corvanta/shared/src/units/numberText';
import { Text } from '#/components/type/Text';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What all answers so far come to. */
export function PlanKcal({ kcal }: { kcal: number }) {
  const { t } = useLocalization();
  const unit = useEnergyUnit();
  return (
    <Text variant="numberLarge" align="center" accessibilityLiveRegion="polite">
      {wholeText(kcal)}
      <Text color="textSecondary"> {t('{unit} a day', { unit })}</Text>
    </Text>
  );
}
