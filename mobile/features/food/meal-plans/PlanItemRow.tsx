import type { Eater } from '@corvanta/shared/src/food/diets/refusedIn';
import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { MealPlanItem, MealPlanLibrary } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { itemAmountLabel } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { refusedInItem } from '@corvanta/shared/src/food/meal-plans/planEater';
import { itemTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RefusedLine } from '../eater/RefusedLine';
import { FoodAvatar } from '../food-icons/FoodAvatar';

interface PlanItemRowProps {
  item: MealPlanItem;
  library: MealPlanLibrary;
  /** Marks what this person doesn't eat. */
  eater?: Eater | null | undefined;
  onPress?: ((item: MealPlanItem) => void) | undefined;
}

/** What an item of a plan shows of its recipe or food. */
export const pictureOf = (item: MealPlanItem, { recipes, foods }: MealPlanLibrary) => {
  const snapshot =
    item.kind === 'RECIPE'
      ? recipes[item.snapshotKey]
      : item.kind === 'FOOD'
        ? foods[item.snapshotKey]
        : null;
  return { name: item.title ?? snapshot?.name ?? '', imageUrl: snapshot?.imageUrl ?? null };
};

/** A recipe, a food or a note of a planned meal. */
export const PlanItemRow = memo(function PlanItemRow({
  item,
  library,
  eater = null,
  onPress,
}: PlanItemRowProps) {
  const { t } = useLocalization();
  const { name, imageUrl } = pictureOf(item, library);
  const amount = itemAmountLabel(item, library);
  const isNote = item.kind === 'NOTE';
  return (
    <PressableOpacity
      disabled={!onPress}
      {...(onPress && { onPress: () => onPress(item) })}
      style={styles.row}
    >
      {isNote ? (
        <View style={styles.note}>
          <Icon name="chatbox-ellipses-outline" size={20} color="textTertiary" />
        </View>
      ) : (
        <FoodAvatar name={name} imageUrl={imageUrl} size={40} />
      )}
      <View style={styles.texts}>
        <Text variant="body" color={isNote ? 'textSecondary' : 'text'} numberOfLines={2}>
          {isNote ? name : t(dishName(name))}
        </Text>
        {amount && (
          <Text variant="caption" color="textSecondary">
            {t(amount)}
          </Text>
        )}
        <RefusedLine refused={refusedInItem(item, library, eater)} />
      </View>
      {!isNote && <Text variant="numberSmall">{wholeText(itemTotals(item, library).kcal)}</Text>}
    </PressableOpacity>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  note: { width: 40, alignItems: 'center' },
  texts: { flex: 1 },
});
