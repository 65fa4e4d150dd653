import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { planForInputs } from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { MACRO_PRESETS } from '@corvanta/shared/src/food/nutrition-target/macroPlan';
import {
  type MacroField,
  macroSplitBounds,
} from '@corvanta/shared/src/food/nutrition-target/rebalanceMacros';
import { macroWeightKg } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { ScrollView, StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EnergyStepper } from './EnergyStepper';
import { MacroBar } from './MacroBar';
import { SplitTile } from './split/SplitTile';
import { MacroStepper } from './MacroStepper';
import type { MacroGoalsForm } from './useMacroGoalsForm';

interface MacroSplitCardProps {
  form: MacroGoalsForm;
  accent: string;
}

const GLYPHS = {
  balanced: 'fork-and-knife-with-plate',
  highProtein: 'poultry-leg',
  lowCarb: 'cut-of-meat',
  keto: 'avocado',
  mediterranean: 'olive',
};

const MACROS: { field: MacroField; label: Phrase; color: string; step: number }[] = [
  { field: 'proteinG', label: phrase('Protein'), color: MACRO_COLORS.protein, step: 5 },
  { field: 'carbG', label: phrase('Carbs'), color: MACRO_COLORS.carbs, step: 5 },
  { field: 'fatG', label: phrase('Fat'), color: MACRO_COLORS.fat, step: 1 },
];

/** How the day's energy is split: in a usual way, or gram by gram. */
export function MacroSplitCard({ form, accent }: MacroSplitCardProps) {
  const { t } = useLocalization();
  const { inputs, plan, split } = form;
  const isOwn = typeof split !== 'string';
  const bounds = macroSplitBounds(plan, macroWeightKg(inputs), planForInputs(inputs).kcal);
  return (
    <View style={styles.card}>
      <EnergyStepper form={form} />
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        role="radiogroup"
        accessibilityLabel={t('Macros')}
        style={styles.bleed}
        contentContainerStyle={styles.tiles}
      >
        {MACRO_PRESETS.map(({ key, label }) => (
          <SplitTile
            key={key}
            glyph={GLYPHS[key]}
            label={t(label)}
            plan={planForInputs(inputs, key)}
            selected={split === key}
            accent={accent}
            onPress={() => form.choosePreset(key)}
          />
        ))}
        <SplitTile
          glyph={null}
          label={t('Custom')}
          plan={plan}
          selected={isOwn}
          accent={accent}
          onPress={() => form.chooseGrams('proteinG', plan.proteinG)}
        />
      </ScrollView>
      <MacroBar plan={plan} height={8} glides />
      <View style={styles.macros}>
        {MACROS.map(({ field, label, color, step }) => (
          <MacroStepper
            key={field}
            label={t(label)}
            color={color}
            grams={plan[field]}
            step={step}
            {...bounds[field]}
            onChange={(grams) => form.chooseGrams(field, grams)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  // The tiles scroll to the edges of what the card stands on.
  bleed: { marginHorizontal: -spacing.lg, flexGrow: 0 },
  tiles: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  macros: { gap: spacing.sm },
});
