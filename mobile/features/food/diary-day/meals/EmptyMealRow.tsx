import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddMark } from '#/components/kit/AddMark';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { entryName } from './entryTexts';

interface EmptyMealRowProps {
  mealSlot: MealSlotEnum;
  dayBefore: readonly DiaryEntry[];
  onAdd: (mealSlot: MealSlotEnum) => void;
  onRepeat: (entries: readonly DiaryEntry[]) => void;
}

/** What people often eat then. */
const TYPICAL: Record<MealSlotEnum, string> = {
  BREAKFAST: 'fried egg',
  LUNCH: 'salad',
  DINNER: 'spaghetti',
  SNACK: 'apple',
  CUSTOM: 'cookie',
};

export const EmptyMealRow = memo(function EmptyMealRow({
  mealSlot,
  dayBefore,
  onAdd,
  onRepeat,
}: EmptyMealRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const meal = t(mealSlotLabel(mealSlot));
  const before =
    dayBefore.length > 0
      ? t('The day before: {foods}', { foods: dayBefore.map((entry) => t(entryName(entry))).join(', ') })
      : undefined;
  return (
    <PressableScale
      // A button may hold no other.
      accessibilityRole={dayBefore.length > 0 ? 'link' : 'button'}
      accessibilityLabel={t('Add to {meal}', { meal })}
      accessibilityHint={before}
      onPress={() => onAdd(mealSlot)}
      scaleTo={0.985}
      style={[styles.row, { borderColor: colors.border, borderRadius: themeShape.radii.lg }]}
    >
      <FoodIcon name={TYPICAL[mealSlot]} size={32} style={styles.quiet} />
      <View style={styles.label}>
        <Text variant="bodyLarge" color="textSecondary">
          {meal}
        </Text>
        {before && (
          <Text variant="bodySmall" color="textTertiary" numberOfLines={1}>
            {before}
          </Text>
        )}
      </View>
      {dayBefore.length > 0 && (
        <IconHitboxButton
          accessibilityLabel={t('The same {meal} again', { meal })}
          haptic="light"
          hitSlop={0}
          onPress={() => onRepeat(dayBefore)}
          style={[styles.repeat, { backgroundColor: colors.surface }]}
        >
          <Icon name="repeat" size={20} color="primary" />
        </IconHitboxButton>
      )}
      <AddMark />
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
  repeat: { width: 44, height: 44, borderRadius: 22 },
});
