import type { PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { readAmount } from '@corvanta/shared/src/units/readAmount';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeleteBackground, RevealDeleteButton } from '#/components/rows/DeletePanels';
import { SwipeActionRow } from '#/components/rows/SwipeActionRow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSaveSoon } from '#/hooks/useSaveSoon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FoodIcon } from '../food-icons/FoodIcon';
import { QuantityField } from './QuantityField';

interface PantryRowProps {
  item: PantryItem;
  onQuantity: (quantity: number) => void;
  onRemove: () => void;
}

/** A food at home with its amount, which is typed over. A swipe removes it. */
export function PantryRow({ item, onQuantity, onRemove }: PantryRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { name, unit } = item;
  const stored = item.quantity == null ? '' : formatUnitQty(item.quantity);
  const [typed, setTyped] = useState<string | null>(null);
  const save = () => {
    const quantity = typed === null ? null : readAmount(typed);
    if (quantity !== null && quantity !== item.quantity) onQuantity(quantity);
  };
  useSaveSoon(typed, save);
  const shape = { borderRadius: themeShape.radii.lg };
  return (
    <SwipeActionRow
      onSwipeLeft={onRemove}
      renderRightIndicator={(progress) => <DeleteBackground progress={progress} />}
      renderRevealButton={() => <RevealDeleteButton />}
      revealLabel={t('Remove {food}', { food: name })}
      style={[styles.frame, shape]}
    >
      <View style={[styles.row, shape, { backgroundColor: colors.card, borderColor: colors.borderLight }]}>
        <FoodIcon name={name} size={40} />
        <Text variant="bodyLarge" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <QuantityField
          name={name}
          unit={unit}
          value={typed ?? stored}
          onChangeText={setTyped}
          onCommit={() => {
            save();
            setTyped(null);
          }}
        />
      </View>
    </SwipeActionRow>
  );
}

const styles = StyleSheet.create({
  frame: { marginBottom: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 60,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
  },
  name: { flex: 1 },
});
