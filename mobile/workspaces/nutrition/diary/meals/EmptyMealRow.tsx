import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { mealSlotLabel } from '@corvanta/shared/src/nutrition/mealSlots';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';
import { useLocalization } from '#/lib/localization/useLocalization';

interface EmptyMealRowProps {
  mealSlot: MealSlotEnum;
  onAdd: (mealSlot: MealSlotEnum) => void;
}

/** What people often eat then. */
const TYPICAL: Record<MealSlotEnum, string> = {
  BREAKFAST: 'fried egg',
  LUNCH: 'salad',
  DINNER: 'spaghetti',
  SNACK: 'apple',
  CUSTOM: 'cookie',
};

export const EmptyMealRow = memo(function EmptyMealRow({ mealSlot, onAdd }: EmptyMealRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const meal = t(mealSlotLabel(mealSlot));
  return (
    <PressableScale
      accessibilityLabel={t('Add to {meal}', { meal })}
      onPress={() => onAdd(mealSlot)}
      scaleTo={0.985}
      style={[styles.row, { borderColor: colors.border, borderRadius: themeShape.radii.lg }]}
    >
      <FoodIcon name={TYPICAL[mealSlot]} size={32} style={styles.quiet} />
      <Text variant="bodyLarge" color="textSecondary" style={styles.label}>
        {meal}
      </Text>
      <Icon name="add" size={22} color="textSecondary" />
    </PressableScale>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderStyle: 'dashed',
  },
  quiet: { opacity: 0.6 },
  label: { flex: 1 },
});
