import {
  isHeldByLeastKcal,
  restingKg,
  weeklyChangeKg,
  weeksToGoal,
} from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { LEAST_KCAL } from '@corvanta/shared/src/food/nutrition-target/macroPlan';
import { PACES } from '@corvanta/shared/src/food/nutrition-target/weightGoal';
import {
  formatBodyWeight,
  formatBodyWeightDelta,
} from '@corvanta/shared/src/training/measurements/bodyWeight';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Slider } from '#/components/pickers/Slider';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import type { MacroGoalsForm } from './useMacroGoalsForm';

interface PaceSliderProps {
  form: MacroGoalsForm;
}

/** How fast the weight should change, and when the goal is reached at that pace. */
export function PaceSlider({ form }: PaceSliderProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const unit = useEnergyUnit();
  const { goal, ratePct, weightKg, isWeightKnown, inputs, ms } = form;
  if (goal === 'MAINTAIN') return null;
  const changeKg = weeklyChangeKg(inputs);
  const least = { energy: wholeText(LEAST_KCAL[inputs.sex]), unit };
  if (goal === 'LOSE' && changeKg >= 0) {
    return (
      <Text variant="bodySmall" color="textSecondary">
        {t(
          'Your body needs hardly more than {energy} {unit}, the least we suggest, so there is nothing to take away.',
          least,
        )}
      </Text>
    );
  }
  const weekly = formatBodyWeightDelta(changeKg, ms, {
    minimumFractionDigits: 0,
    maximumFractionDigits: 2,
  });
  const weeks = weeksToGoal(inputs);
  const arrival =
    weeks === null
      ? t('These calories lead to about {weight}. For more, set new ones by then.', {
          weight: formatBodyWeight(restingKg(inputs), ms, { maximumFractionDigits: 0 }),
        })
      : t('You would reach your goal around {month}.', {
          month: parseYmd(addDaysYmd(today, Math.round(weeks * 7))).toLocaleDateString(
            toDeviceLocale(language),
            { month: 'long', year: 'numeric' },
          ),
        });
  return (
    <View style={styles.pace}>
      <View style={styles.head}>
        <Text variant="number">
          {t('{change} a week', {
            change: isWeightKnown ? weekly : t('{percent}%', { percent: Number(ratePct.toFixed(2)) }),
          })}
        </Text>
        {isWeightKnown && (
          <Text color="textSecondary">
            {t('{percent}%', { percent: Number(((100 * Math.abs(changeKg)) / weightKg).toFixed(2)) })}
          </Text>
        )}
      </View>
      <Slider
        {...PACES[goal]}
        value={ratePct}
        accessibilityLabel={t('Pace')}
        onChange={(next) => form.change({ ratePct: next })}
      />
      {isWeightKnown && (
        <Text variant="bodySmall" color="textSecondary">
          {arrival}
        </Text>
      )}
      {isHeldByLeastKcal(inputs) && (
        <Text variant="bodySmall" color="textSecondary">
          {t('Your target stays at {energy} {unit}, the least we suggest.', least)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pace: { gap: spacing.xs },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
