import type { IntakeOption } from '@corvanta/shared/src/coaching/intake/coachIntakeOptions.table';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { OptionRow } from './OptionRow';

interface SingleListProps<Value extends string | number> {
  options: readonly IntakeOption<Value>[];
  value: Value | null | undefined;
  /** Gets null when the chosen answer is taken back. */
  onChange: (value: Value | null) => void;
}

/** A question with one answer. */
export function SingleList<Value extends string | number>({
  options,
  value: chosen,
  onChange,
}: SingleListProps<Value>) {
  const { t } = useLocalization();
  return (
    <View role="radiogroup" style={styles.list}>
      {options.map(({ value, label }) => (
        <OptionRow
          key={value}
          label={t(label)}
          selected={value === chosen}
          onPress={() => onChange(value === chosen ? null : value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.sm } });
