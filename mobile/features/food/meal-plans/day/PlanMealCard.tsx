import type { Eater } from '@corvanta/shared/src/food/diets/refusedIn';
import type {
  MealPlanItem,
  MealPlanLibrary,
  MealPlanMeal,
} from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { mealName, selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { refusedInItem } from '@corvanta/shared/src/food/meal-plans/planEater';
import { mealTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { MacroPills } from './MacroPills';
import { PlanItemRow } from '../PlanItemRow';
import { PlanMealOptions } from './PlanMealOptions';

interface PlanMealCardProps {
  meal: MealPlanMeal;
  library: MealPlanLibrary;
  /** Whom the plan is for. */
  eater?: Eater | null | undefined;
  /** Absent where the plan is only looked at. */
  actions?: MealActions | undefined;
}

export interface MealActions {
  onAdd: (meal: MealPlanMeal) => void;
  onLog: (meal: MealPlanMeal) => void;
  onOpenMeal: (meal: MealPlanMeal) => void;
  onOpenItem: (item: MealPlanItem) => void;
  onSelectOption: (mealId: string, optionId: string) => void;
  /** Has another dish chosen. */
  onSwap: (meal: MealPlanMeal) => void;
}

/** A meal of a planned day: what there is to eat, and how to change, add and log it. */
export const PlanMealCard = memo(function PlanMealCard({ meal, library, eater, actions }: PlanMealCardProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const name = mealName(meal);
  const { items } = selectedOption(meal);
  const totals = mealTotals(meal, library);
  const kcal = Math.round(totals.kcal);
  const isRefused =
    !meal.logged && items.some((item) => refusedInItem(item, library, eater ?? null).length > 0);
  const isLoggable = actions && !meal.logged && items.some(({ kind }) => kind !== 'NOTE');
  return (
    <Card padding="px-4 py-3" style={styles.card}>
      <View style={styles.head}>
        <Text variant="h4" numberOfLines={1} style={styles.name}>
          {t(name)}
        </Text>
        {meal.time && <Text color="textTertiary">{meal.time}</Text>}
        <Text color="textSecondary" style={styles.kcal}>
          {kcal > 0 ? t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit }) : ''}
        </Text>
        {actions && (
          <IconHitboxButton
            accessibilityLabel={t('Change {meal}', { meal: name })}
            hitSlop={0}
            onPress={() => actions.onOpenMeal(meal)}
            style={styles.more}
          >
            <Icon name="ellipsis-horizontal" size={18} color="textSecondary" />
          </IconHitboxButton>
        )}
      </View>
      {kcal > 0 && <MacroPills totals={totals} />}
      {meal.options.length > 1 && actions ? (
        <PlanMealOptions
          options={meal.options}
          selectedOptionId={meal.selectedOptionId}
          library={library}
          eater={eater}
          onSelect={(optionId) => actions.onSelectOption(meal.id, optionId)}
          onPressItem={actions.onOpenItem}
        />
      ) : (
        items.map((item) => (
          <PlanItemRow
            key={item.id}
            item={item}
            library={library}
            eater={eater}
            onPress={actions?.onOpenItem}
          />
        ))
      )}
      {isRefused && actions && (
        <Button
          variant="secondary"
          icon="swap-horizontal"
          title={t('Another dish')}
          accessibilityLabel={t('Another dish for {meal}', { meal: name })}
          onPress={() => actions.onSwap(meal)}
        />
      )}
      {meal.notes ? <Text color="textSecondary">{meal.notes}</Text> : null}
      {meal.logged ? (
        <View style={styles.logged}>
          <Icon name="checkmark-circle" size={18} color="success" />
          <Text variant="label" color="success">
            {t('In your diary')}
          </Text>
        </View>
      ) : (
        actions && (
          <View style={styles.buttons}>
            <Button
              flex={1}
              variant="outline"
              icon="add"
              title={t('Add')}
              accessibilityLabel={t('Add to {meal}', { meal: name })}
              onPress={() => actions.onAdd(meal)}
            />
            {isLoggable && (
              <Button
                flex={1}
                variant="secondary"
                icon="checkmark"
                title={t('Log it')}
                accessibilityLabel={t('Log {meal}', { meal: name })}
                onPress={() => actions.onLog(meal)}
              />
            )}
          </View>
        )
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
  name: { flexShrink: 1 },
  kcal: { flex: 1, textAlign: 'right' },
  more: { width: 44, height: 44, marginRight: -12 },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  logged: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
});
