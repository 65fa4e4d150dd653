import {
  MACRO_SPLIT_PRESETS,
  macroSplitOf,
  matchingPresetKey,
  splitAdvice,
  targetsDifferFromDaily,
  targetsFromSplit,
} from '@corvanta/shared/src/food/meal-plans/macroSplit';
import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { kcalCaution } from '@corvanta/shared/src/food/nutrition-target/leastKcal';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { usePerson } from '../../targets/usePerson';
import { PlanMacroSplitSliders } from './PlanMacroSplitSliders';

interface PlanTargetsSectionProps {
  targets: PlanTargets | null;
  ownTargets: PlanTargets;
  /** What leads back to them. */
  usualLabel?: string;
  accent: string;
  /** Null follows the person's own target. */
  onChange: (targets: PlanTargets | null) => void;
}

/** What each day of a plan should add up to. */
export function PlanTargetsSection({
  targets,
  ownTargets,
  usualLabel,
  accent,
  onChange,
}: PlanTargetsSectionProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const shown = targets ?? ownTargets;
  const split = macroSplitOf(shown);
  const advice = splitAdvice(split);
  const preset = matchingPresetKey(split);
  const caution = kcalCaution(shown.kcal, usePerson(), useAuth().measurementSystem);
  return (
    <View style={styles.section}>
      <View style={styles.flush}>
        <SettingRow
          label={t('Calories a day')}
          accessory={
            <NumberStepper
              accessibilityLabel={t('Calories a day')}
              value={shown.kcal}
              min={800}
              max={8000}
              step={50}
              format={(kcal) => t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit })}
              onChange={(kcal) => onChange(targetsFromSplit(kcal, split, shown))}
            />
          }
        />
      </View>
      {caution && (
        <Text variant="bodySmall" color="textSecondary">
          {t(caution)}
        </Text>
      )}
      <View style={styles.chips}>
        {MACRO_SPLIT_PRESETS.map(({ key, label, split: presetSplit }) => (
          <Chip
            key={key}
            label={t(label)}
            active={key === preset}
            accent={accent}
            onPress={() => onChange(targetsFromSplit(shown.kcal, presetSplit, shown))}
          />
        ))}
      </View>
      <PlanMacroSplitSliders targets={shown} onChange={onChange} />
      {advice && (
        <Text variant="bodySmall" color="textSecondary">
          {t(advice)}
        </Text>
      )}
      {targetsDifferFromDaily(targets, ownTargets) && (
        <Button
          variant="outline"
          title={usualLabel ?? t('Use my daily target')}
          onPress={() => onChange(null)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The row brings its own room at the sides. */
  flush: { marginHorizontal: -spacing.lg },
  section: { gap: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
