/*
 * Draws one food of the tray with its serving, its weight and calories, and a stepper. The row
 * holds no state: the quantity comes from the parent, and a press only reports a change back,
 * which returns as a new quantity.
 */
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { itemKcal } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import { StyleSheet, View } from 'react-native';
import { Stepper } from '#/components/pickers/Stepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';
import { toTrayLine, TRAY_FOODS } from './trayFoods.table';

interface TrayRowProps {
  index: number;
  /** Servings. */
  quantity: number;
  /**
   * Gets the difference in servings, not the new quantity.
   */
  onStep: (change: number) => void;
}

/**
 * Halves are exact in floating point, so repeated steps land on 0 and 9.5 without drift, and the
 * comparisons with them hold.
 */
const STEP = 0.5;
const MOST = 9.5;

/** A food of the tray, and how much of it there is. */
export function TrayRow({ index, quantity, onStep }: TrayRowProps) {
  const food = TRAY_FOODS[index];
  // An index outside the table draws nothing, and below this line the food is known to exist.
  if (!food) return null;
  const { name, servingLabel, servingGrams } = food;
  // One and a half bananas of 118 g give 177 g. At a quantity of 0 weight and calories are left
  // out of the text, and only the serving label stays.
  const grams = Math.round(servingGrams * quantity);
  const kcal = Math.round(itemKcal(toTrayLine(food, index, quantity)));
  return (
    <View style={[styles.row, quantity === 0 && styles.absent]}>
      <FoodIcon name={name} size={40} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textTertiary" numberOfLines={2}>
          {[servingLabel, ...(quantity === 0 ? [] : [`${grams} g`, `${kcal} kcal`])].join(' · ')}
        </Text>
      </View>
      <Stepper
        size="sm"
        label={name}
        text={formatUnitQty(quantity)}
        isLeast={quantity <= 0}
        isMost={quantity >= MOST}
        onStep={(direction) => onStep(direction * STEP)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  // Its name can still be read.
  absent: { opacity: 0.6 },
  texts: { flex: 1 },
});
