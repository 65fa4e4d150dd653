import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ChoiceControlProps<Value extends string> {
  label: string;
  options: Readonly<Record<Value, Phrase>>;
  value: Value;
  onChange: (value: Value) => void;
}

/** One of two or three things. */
export function ChoiceControl<Value extends string>(props: ChoiceControlProps<Value>) {
  const { label, options, value, onChange } = props;
  const { t } = useLocalization();
  const names = Object.keys(options) as Value[];
  return (
    <View style={styles.block}>
      <Text variant="bodyLarge">{label}</Text>
      <SegmentedControl
        items={names.map((name) => ({ value: name, label: t(options[name]) }))}
        value={value}
        onChange={(next) => onChange(next as Value)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
});
