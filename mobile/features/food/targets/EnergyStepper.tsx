import { needsDoctor, planForInputs } from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Stepper } from '#/components/pickers/Stepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { PlainNote } from './PlainNote';
import type { MacroGoalsForm } from './useMacroGoalsForm';

/** Kilocalories a day. Less than the least is no day's food, but a treatment. */
const RANGE = { least: 800, most: 8000 };
const STEP = 50;

/** The day's energy: what follows from the answers, until the person sets their own. */
export function EnergyStepper({ form }: { form: MacroGoalsForm }) {
  const { t } = useLocalization();
  const unit = useEnergyUnit();
  const [typed, setTyped] = useState<string | null>(null);
  const { inputs, plan } = form;
  const suggested = planForInputs({ ...inputs, ownKcal: undefined }).kcal;
  const settle = (kcal: number | null) => {
    setTyped(null);
    if (kcal) form.change({ ownKcal: clamp(Math.round(kcal), RANGE.least, RANGE.most) });
  };
  const current = typed === null ? plan.kcal : (readAmount(typed, { isWhole: true }) ?? plan.kcal);
  return (
    <View style={styles.energy}>
      <Stepper
        size="lg"
        label={t('Energy a day')}
        unit={unit}
        text={typed ?? String(plan.kcal)}
        onChangeText={setTyped}
        onLeave={() => typed !== null && settle(readAmount(typed, { isWhole: true }))}
        onStep={(direction) => settle(toNextStep(current, direction))}
      />
      {inputs.ownKcal !== undefined && (
        <PressableOpacity
          accessibilityRole="button"
          haptic="selection"
          onPress={() => form.change({ ownKcal: undefined })}
          style={styles.back}
        >
          <Text variant="labelSmall" color="primaryText">
            {t('Use the suggested {kcal}', { kcal: wholeText(suggested) })}
          </Text>
        </PressableOpacity>
      )}
      {needsDoctor(inputs) && (
        <PlainNote>
          {t('This is less than your body needs: please talk to a doctor about it first.')}
        </PlainNote>
      )}
    </View>
  );
}

/** Onto round numbers. */
const toNextStep = (kcal: number, direction: 1 | -1) =>
  direction > 0 ? (Math.floor(kcal / STEP) + 1) * STEP : (Math.ceil(kcal / STEP) - 1) * STEP;

const styles = StyleSheet.create({
  energy: { gap: spacing.sm },
  back: { alignSelf: 'center', minHeight: 32, justifyContent: 'center' },
});
