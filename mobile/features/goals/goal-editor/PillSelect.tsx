import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PillSelectProps<Value extends string> {
  options: readonly { value: Value; label: Phrase }[];
  value: Value;
  accent: string;
  onChange: (value: Value) => void;
}

/** One choice of a few. */
export function PillSelect<Value extends string>({
  options,
  value,
  accent,
  onChange,
}: PillSelectProps<Value>) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      {options.map((option) => (
        <Chip
          key={option.value}
          label={t(option.label)}
          active={option.value === value}
          accent={accent}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
