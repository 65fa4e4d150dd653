import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ChipChoiceProps<Value> {
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  disabled?: boolean | undefined;
  onChange: (value: Value) => void;
}

/** One of a few words, with a label above them as fields have it. */
export const ChipChoice = <Value extends string | number | null>({
  label,
  options,
  value: chosen,
  disabled,
  onChange,
}: ChipChoiceProps<Value>) => (
  <View style={styles.choice}>
    <Text aria-hidden variant="label" color="textSecondary">
      {label}
    </Text>
    <View role="radiogroup" accessibilityLabel={label} style={styles.chips}>
      {options.map(({ value, label: name }) => (
        <Chip
          key={String(value)}
          label={name}
          active={value === chosen}
          disabled={disabled}
          accessibilityRole="radio"
          accessibilityState={{ checked: value === chosen }}
          onPress={() => onChange(value)}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  choice: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
