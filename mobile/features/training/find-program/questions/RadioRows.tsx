import type { SetupOption } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionArt } from './OptionArt';

interface RadioRowsProps<Value extends string> {
  label: string;
  options: readonly SetupOption<Value>[];
  value: string | null;
  onChange: (value: Value) => void;
}

const ART_SIZE = 36;

/** One answer of a few, each with a line about it. */
export function RadioRows<Value extends string>({ label, options, value, onChange }: RadioRowsProps<Value>) {
  const { t } = useLocalization();
  return (
    <View role="radiogroup" accessibilityLabel={label} style={styles.rows}>
      {options.map((option) => (
        <ChoiceRow
          key={option.value}
          label={t(option.label)}
          detail={option.detail && t(option.detail)}
          picture={
            <View style={styles.art}>
              <OptionArt option={option} size={ART_SIZE} isSelected={option.value === value} />
            </View>
          }
          selected={option.value === value}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md },
  art: { width: ART_SIZE, alignItems: 'center' },
});
