import { toggleIntakeValue } from '@corvanta/shared/src/coaching/intake/coachIntake';
import type { IntakeOption } from '@corvanta/shared/src/coaching/intake/coachIntakeOptions.table';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionRow } from './OptionRow';

export interface MultiChoiceProps {
  options: readonly IntakeOption[];
  values: readonly string[] | null | undefined;
  onChange: (values: string[]) => void;
}

/** A question with any number of answers, one on each line. */
export function MultiList({ options, values, onChange }: MultiChoiceProps) {
  const { t } = useLocalization();
  return (
    <View role="group" style={styles.list}>
      {options.map(({ value, label }) => (
        <OptionRow
          key={value}
          isMulti
          label={t(label)}
          selected={values?.includes(value) ?? false}
          onPress={() => onChange(toggleIntakeValue(values, value))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.sm } });
