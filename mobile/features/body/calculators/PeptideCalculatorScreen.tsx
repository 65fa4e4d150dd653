import {
  calculatePeptideFillPercent,
  calculatePeptidePullUnits,
  formatPeptidePullUnits,
  isPeptideSyringeCapacityExceeded,
  isPeptideVialExceeded,
  type PeptideDoseInput,
} from '@corvanta/shared/src/body/calculators/peptideDose';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FormField } from './parts/FormField';
import { Syringe } from './parts/Syringe';
import { ToolPage } from './parts/ToolPage';

interface Step {
  field: keyof PeptideDoseInput;
  title: Phrase;
  unit: Phrase;
  values: readonly number[];
}

const STEPS: readonly Step[] = [
  {
    field: 'vialMg',
    title: phrase('How much is in the vial?'),
    unit: phraseFromData('mg'),
    values: [2, 5, 10, 15, 20],
  },
  {
    field: 'waterMl',
    title: phrase('How much water goes in?'),
    unit: phraseFromData('ml'),
    values: [1, 2, 3, 5],
  },
  {
    field: 'doseMcg',
    title: phrase('What is your dose?'),
    unit: phraseFromData('mcg'),
    values: [100, 250, 500, 1000],
  },
  {
    field: 'syringeCapacityUnits',
    title: phrase('Which syringe do you have?'),
    unit: phrase('units'),
    values: [30, 50, 100],
  },
];

/** How far to draw a syringe for a dose that was dissolved in water. */
export function PeptideCalculatorScreen() {
  const { t } = useLocalization();
  const [input, setInput] = useState<PeptideDoseInput>({
    vialMg: 5,
    waterMl: 2,
    doseMcg: 250,
    syringeCapacityUnits: 100,
  });
  const isVialTooSmall = isPeptideVialExceeded(input);
  const isTooMuch = isVialTooSmall || isPeptideSyringeCapacityExceeded(input);
  const percent = calculatePeptideFillPercent(input);
  return (
    <ToolPage title={t('Peptide dose')}>
      <Card style={styles.result}>
        <Text color="textSecondary">{t('Draw to')}</Text>
        <View style={styles.value}>
          <Text variant="numberHero" color={isTooMuch ? 'error' : 'text'}>
            {formatPeptidePullUnits(calculatePeptidePullUnits(input))}
          </Text>
          <Text variant="h4" color="textSecondary">
            {t('units')}
          </Text>
        </View>
        <Syringe percent={percent} capacity={input.syringeCapacityUnits} isTooMuch={isTooMuch} />
        <Text variant="bodySmall" color={isTooMuch ? 'error' : 'textSecondary'} align="center">
          {isVialTooSmall
            ? t('This dose is more than the vial holds. Check both amounts.')
            : isTooMuch
              ? t('This dose is more than the syringe holds. Take a larger one, or less water.')
              : t('{percent}% of the syringe', { percent: Math.round(percent) })}
        </Text>
      </Card>
      {STEPS.map((step) => (
        <StepPanel key={step.field} title={t(step.title)}>
          <Options
            step={step}
            value={input[step.field]}
            onChange={(value) => setInput({ ...input, [step.field]: value })}
          />
        </StepPanel>
      ))}
      <Text variant="bodySmall" color="textSecondary" align="center">
        {t('This only does the arithmetic. Follow what your doctor or pharmacist told you.')}
      </Text>
    </ToolPage>
  );
}

interface OptionsProps {
  step: Step;
  value: number;
  onChange: (value: number) => void;
}

function Options({ step: { unit, values }, value, onChange }: OptionsProps) {
  const { t } = useLocalization();
  const [own, setOwn] = useState('');
  return (
    <View style={styles.options}>
      <View style={styles.buttons}>
        {values.map((option) => (
          <OptionButton
            key={option}
            label={t('{amount} {unit}', { amount: option, unit })}
            isSelected={option === value}
            onPress={() => {
              setOwn('');
              onChange(option);
            }}
          />
        ))}
      </View>
      <FormField
        label={t('Another amount')}
        unit={t(unit)}
        value={own}
        placeholder="–"
        onChangeText={(text) => {
          setOwn(text);
          const amount = Number.parseFloat(text.replace(',', '.'));
          onChange(amount > 0 ? amount : 0);
        }}
      />
    </View>
  );
}

interface OptionButtonProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

function OptionButton({ label, isSelected, onPress }: OptionButtonProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected }}
      activeOpacity={0.8}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.option,
        {
          borderRadius: themeShape.radii.md,
          borderColor: isSelected ? colors.primaryButton : colors.border,
          backgroundColor: isSelected ? colors.primaryButton : colors.card,
        },
      ]}
    >
      <Text variant="label" align="center" color={isSelected ? 'onPrimaryButton' : 'text'}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

const StepPanel = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card style={styles.panel}>
    <Text variant="h4">{title}</Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  result: { gap: spacing.sm, alignItems: 'center' },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  panel: { gap: spacing.md },
  options: { gap: spacing.md },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.lg, borderWidth: 1 },
});
