import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { MEAL_SLOTS } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MealSlotTilesProps {
  accent: string;
  slot: string;
  onSelectSlot: (slot: MealSlotEnum) => void;
}

/** The meals of a day, of which one is chosen. */
export function MealSlotTiles({ accent, slot, onSelectSlot }: MealSlotTilesProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View role="radiogroup" accessibilityLabel={t('Meal')} style={styles.row}>
      {MEAL_SLOTS.map(({ key, label, icon }) => {
        const isSelected = key === slot;
        const ink = isSelected ? getContrastingTextColor(accent) : colors.textSecondary;
        return (
          <PressableOpacity
            key={key}
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            haptic="light"
            onPress={() => onSelectSlot(key)}
            style={[
              styles.tile,
              { borderRadius: themeShape.radii.md, backgroundColor: isSelected ? accent : colors.surface },
            ]}
          >
            <Icon name={icon} size={18} color={ink} />
            <Text variant="labelSmall" color={ink} numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {t(label)}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: {
    flex: 1,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 2,
  },
});
