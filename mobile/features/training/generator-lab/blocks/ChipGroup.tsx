import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';

interface ChipGroupProps<Value> {
  items: readonly { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
}

export const ChipGroup = <Value extends string>({ items, value, onChange }: ChipGroupProps<Value>) => (
  <View style={styles.chips}>
    {items.map((item) => (
      <Chip
        key={item.value}
        label={item.label}
        active={item.value === value}
        onPress={() => onChange(item.value)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
