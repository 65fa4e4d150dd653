import type { ReviewItem } from '@corvanta/shared/src/food/meals/mergeScanResults';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodIcon } from '../../food-icons/FoodIcon';
import { QuantityField } from '../QuantityField';

interface ReviewItemRowProps {
  item: ReviewItem;
  onChange: (change: Partial<ReviewItem>) => void;
}

/** A food that was seen. A press leaves it out, and its amount can be typed over. */
export function ReviewItemRow({ item, onChange }: ReviewItemRowProps) {
  const { colors, themeShape } = useMobileTheme();
  const { name, unit, included, quantityText } = item;
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: colors.card, borderRadius: themeShape.radii.lg },
        !included && styles.faded,
      ]}
    >
      <PressableOpacity
        accessibilityRole="checkbox"
        accessibilityState={{ checked: included }}
        accessibilityLabel={name}
        haptic="selection"
        onPress={() => onChange({ included: !included })}
        style={styles.food}
      >
        <ChoiceMark selected={included} />
        <FoodIcon name={name} size={40} />
        <Text variant="bodyLarge" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </PressableOpacity>
      <QuantityField
        name={name}
        unit={unit}
        value={quantityText}
        onChangeText={(text) => onChange({ quantityText: text })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    paddingHorizontal: spacing.md,
  },
  food: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  name: { flex: 1 },
  faded: { opacity: 0.5 },
});
