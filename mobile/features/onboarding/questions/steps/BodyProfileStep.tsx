import { getAgeFromDraft } from '@corvanta/shared/src/account/birthDate';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import { isGrowing } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BmiScale } from '../../kit/BmiScale';
import { shownBody } from '../shownBody';
import type { StepProps } from '../StepProps';
import { MeasureRow } from './MeasureRow';

const UNITS = [
  { value: 'metric', label: phrase('cm · kg') },
  { value: 'imperial', label: phrase('ft · lbs') },
] as const;

/** How tall and how heavy a person is, in the units that they are used to. */
export function BodyProfileStep({ draft, onChangeDraft }: StepProps) {
  const { t } = useLocalization();
  const system = draft.measurementSystem;
  const { heightCm, weightKg } = shownBody(draft);
  const age = getAgeFromDraft(draft, parseYmd(useToday()));
  const isAnswered = draft.heightCm !== null && draft.weightKg !== null;
  return (
    <View style={styles.step}>
      <SegmentedControl
        items={UNITS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={system}
        onChange={(next) => onChangeDraft({ measurementSystem: next === 'imperial' ? 'imperial' : 'metric' })}
      />
      <View style={styles.rows}>
        <MeasureRow
          stat="heightCm"
          text={formatHeight(heightCm, system)}
          value={heightCm}
          system={system}
          onChange={(next) => onChangeDraft({ heightCm: next })}
        />
        <MeasureRow
          stat="weightKg"
          text={formatBodyWeight(weightKg, system, { maximumFractionDigits: system === 'imperial' ? 0 : 1 })}
          value={weightKg}
          system={system}
          onChange={(next) => onChangeDraft({ weightKg: next })}
        />
      </View>
      {isAnswered && age !== null && !isGrowing({ age }) && (
        <BmiScale current={weightKg / (heightCm / 100) ** 2} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.lg },
  rows: { flexDirection: 'row', gap: spacing.md },
});
