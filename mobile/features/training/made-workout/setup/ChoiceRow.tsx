import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ChoiceRowProps<Value> {
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
}

/** One of a few, a tap each. */
export const ChoiceRow = <Value extends string | number>({
  label,
  options,
  value,
  onChange,
}: ChoiceRowProps<Value>) => (
  <View style={styles.row}>
    <Text variant="label" color="textSecondary">
      {label}
    </Text>
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.chips}>
      {options.map((option) => (
        <Chip
          key={option.value}
          label={option.label}
          active={option.value === value}
          accessibilityRole="radio"
          accessibilityState={{ checked: option.value === value }}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
