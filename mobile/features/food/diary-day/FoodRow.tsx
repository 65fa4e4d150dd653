import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { entryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { ReorderHandle } from '#/components/reorder/ReorderHandle';
import { DeleteBackground, RevealDeleteButton } from '#/components/rows/DeletePanels';
import { SwipeActionRow } from '#/components/rows/SwipeActionRow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodAvatar } from '#/features/food/food-icons/FoodAvatar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { entryAmount, entryName } from './meals/entryTexts';

interface FoodRowProps {
  entry: DiaryEntry;
  onOpen?: ((entry: DiaryEntry) => void) | undefined;
  onDelete?: ((entry: DiaryEntry) => void) | undefined;
}

/** Something eaten. It is opened by a press, deleted by a swipe, and moved to another meal after being held. */
export const FoodRow = memo(function FoodRow({ entry, onOpen, onDelete }: FoodRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const name = t(entryName(entry));
  const amount = entryAmount(entry);
  const { kcal } = entryMacros(entry);
  const { brand, imageUrl } = entry.macroSnapshot ?? {};
  // Another app may have had a meal that ours don't have.
  const otherMeal = entry.mealSlot === 'CUSTOM' && entry.customSlotName;
  const details = [otherMeal, amount && t(amount), amount && brand].filter(Boolean);
  const shape = { borderRadius: themeShape.radii.lg };
  return (
    <SwipeActionRow
      disabled={!onDelete}
      onSwipeLeft={() => onDelete?.(entry)}
      renderRightIndicator={(progress) => <DeleteBackground progress={progress} />}
      renderRevealButton={() => <RevealDeleteButton />}
      revealLabel={t('Delete {food}', { food: name })}
      style={shape}
    >
      <ReorderHandle>
        <PressableOpacity
          activeOpacity={0.85}
          disabled={!onOpen}
          onPress={onOpen && (() => onOpen(entry))}
          style={[styles.row, shape, { backgroundColor: colors.card, borderColor: colors.borderLight }]}
        >
          <FoodAvatar imageUrl={imageUrl} name={name} brand={brand} size={40} />
          <View style={styles.texts}>
            <Text variant="bodyLarge" numberOfLines={1}>
              {name}
            </Text>
            {details.length > 0 && (
              <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
                {details.join(' · ')}
              </Text>
            )}
          </View>
          <Text variant="numberSmall">{wholeText(kcal)}</Text>
        </PressableOpacity>
      </ReorderHandle>
    </SwipeActionRow>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
  },
  texts: { flex: 1 },
});
