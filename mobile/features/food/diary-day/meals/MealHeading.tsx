import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddButton } from '#/components/press/AddButton';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEnergyUnit } from '#/features/food/diary/useNutritionIdentity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { HourMark } from './HourMark';

interface MealHeadingProps {
  mealSlot: MealSlotEnum;
  kcal: number;
  /** When its first food was eaten; -1 when nobody knows. */
  hour: number;
  onAdd?: ((mealSlot: MealSlotEnum) => void) | undefined;
}

export const MealHeading = memo(function MealHeading({ mealSlot, kcal, hour, onAdd }: MealHeadingProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const meal = t(mealSlotLabel(mealSlot));
  return (
    <View style={styles.row}>
      <Text variant="h4">{meal}</Text>
      <View style={styles.hour}>{hour !== -1 && <HourMark hour={hour} />}</View>
      <Text variant="label" color="textSecondary" style={styles.digits}>
        {wholeText(kcal)} {energyUnit}
      </Text>
      {onAdd && (
        <AddButton accessibilityLabel={t('Add to {meal}', { meal })} onPress={() => onAdd(mealSlot)} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44, paddingTop: spacing.sm },
  hour: { flex: 1, marginLeft: -spacing.xs, paddingTop: 2 },
  digits: { fontVariant: ['tabular-nums'] },
});
