import { dishName } from '@corvanta/shared/src/localization/phrase';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { DeleteBackground, RevealDeleteButton } from '#/components/rows/DeletePanels';
import { SwipeActionRow } from '#/components/rows/SwipeActionRow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FoodIcon } from '../food-icons/FoodIcon';

interface ShoppingRowProps {
  itemId: string;
  name: string;
  amount: string;
  isTicked: boolean;
  isFirst: boolean;
  isLast: boolean;
  onTick: (itemId: string, isTicked: boolean) => void;
  onEdit: (itemId: string) => void;
  onRemove: (itemId: string) => void;
}

/** Something to buy. A press ticks it off, a swipe removes it, and who holds it can write it anew. */
export const ShoppingRow = memo(function ShoppingRow({
  itemId,
  name,
  amount,
  isTicked,
  isFirst,
  isLast,
  onTick,
  onEdit,
  onRemove,
}: ShoppingRowProps) {
  const { t } = useLocalization();
  const food = t(dishName(name));
  const { colors, themeShape } = useMobileTheme();
  const corner = themeShape.radii.lg;
  const shape = {
    borderTopLeftRadius: isFirst ? corner : 0,
    borderTopRightRadius: isFirst ? corner : 0,
    borderBottomLeftRadius: isLast ? corner : 0,
    borderBottomRightRadius: isLast ? corner : 0,
  };
  return (
    <SwipeActionRow
      // The list uses rows again for other lines, which must not lie open.
      key={itemId}
      onSwipeLeft={() => onRemove(itemId)}
      renderRightIndicator={(progress) => <DeleteBackground progress={progress} radius={0} />}
      renderRevealButton={() => <RevealDeleteButton radius={0} />}
      revealLabel={t('Remove {food}', { food })}
      style={shape}
    >
      <PressableOpacity
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isTicked }}
        accessibilityLabel={amount ? t('{food}, {amount}', { food, amount }) : food}
        activeOpacity={0.85}
        haptic="selection"
        accessibilityHint={t('Hold to change it')}
        onPress={() => onTick(itemId, !isTicked)}
        onLongPress={() => onEdit(itemId)}
        style={[
          styles.row,
          { backgroundColor: colors.card },
          !isFirst && { borderTopColor: colors.borderLight, borderTopWidth: StyleSheet.hairlineWidth },
        ]}
      >
        <ChoiceMark selected={isTicked} />
        <FoodIcon name={name} size={36} style={isTicked && styles.faded} />
        <Text
          variant="bodyLarge"
          color={isTicked ? 'textTertiary' : 'text'}
          numberOfLines={2}
          style={[styles.name, isTicked && styles.struck]}
        >
          {food}
        </Text>
        <View style={styles.amount}>
          <Text variant="label" color={isTicked ? 'textTertiary' : 'textSecondary'} align="right">
            {amount}
          </Text>
        </View>
      </PressableOpacity>
    </SwipeActionRow>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  name: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
  faded: { opacity: 0.4 },
  amount: { maxWidth: '40%' },
});
