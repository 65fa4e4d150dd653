import { phrase } from '@corvanta/shared/src/localization/phrase';
import {
  macroSplitOf,
  setSplitPart,
  targetsFromSplit,
} from '@corvanta/shared/src/food/meal-plans/macroSplit';
import type { PlanTargets } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Slider } from '#/components/pickers/Slider';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PlanMacroSplitSlidersProps {
  targets: PlanTargets;
  onChange: (targets: PlanTargets) => void;
}

const ROWS = [
  { key: 'proteinPct', gramKey: 'proteinG', label: phrase('Protein'), color: MACRO_COLORS.protein },
  { key: 'carbPct', gramKey: 'carbG', label: phrase('Carbs'), color: MACRO_COLORS.carbs },
  { key: 'fatPct', gramKey: 'fatG', label: phrase('Fat'), color: MACRO_COLORS.fat },
] as const;

/** The shares of the energy that come from each macro. The other two follow. */
export function PlanMacroSplitSliders({ targets, onChange }: PlanMacroSplitSlidersProps) {
  const { t } = useLocalization();
  // Grams are whole, so that the shares worked out from them may be a point beside those that were chosen.
  const [chosen, setChosen] = useState({ targets, split: macroSplitOf(targets) });
  const split = chosen.targets === targets ? chosen.split : macroSplitOf(targets);
  return (
    <View style={styles.rows}>
      {ROWS.map(({ key, gramKey, label, color }) => (
        <View key={key}>
          <View style={styles.head}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text variant="label" style={styles.label}>
              {t(label)}
            </Text>
            <Text variant="numberSmall">
              {split[key]}% · {targets[gramKey]} g
            </Text>
          </View>
          <Slider
            accessibilityLabel={t('{macro} percentage', { macro: label })}
            accent={color}
            value={split[key]}
            onChange={(percent) => {
              const next = setSplitPart(split, key, percent);
              const changed = targetsFromSplit(targets.kcal, next, targets);
              setChosen({ targets: changed, split: next });
              onChange(changed);
            }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flex: 1 },
});
