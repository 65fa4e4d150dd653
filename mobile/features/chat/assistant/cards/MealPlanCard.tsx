import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodAvatar } from '#/features/food/food-icons/FoodAvatar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { numberOf, recordsOf, textOf } from './cardFields';
import { CardShell, OverlineHeader } from './CardShell';
import { useOpenFromChat } from './useOpenFromChat';

const MOST_MEALS = 4;

/** A plan of meals, with one of its days. */
export function MealPlanCard({ card }: { card: ChatCard; accent: string }) {
  const { t } = useLocalization();
  const unit = getEnergyUnitLabel(useAuth().measurementSystem);
  const open = useOpenFromChat();
  const [count, calories] = [numberOf(card.dayCount), numberOf(card.calories)];
  const title = textOf(card.title) || t('Meal plan');
  return (
    <CardShell accessibilityLabel={title} onPress={open.mealPlans}>
      <OverlineHeader
        icon="calendar-outline"
        label={count === 1 ? t('Meal plan, 1 day') : t('Meal plan, {count} days', { count })}
      />
      <Text variant="label">{title}</Text>
      {recordsOf(card.meals)
        .slice(0, MOST_MEALS)
        .map((meal, place) => (
          // oxlint-disable-next-line react/no-array-index-key -- two snacks of one day are called the same
          <View key={place} style={styles.meal}>
            <FoodAvatar name={textOf(meal.title)} imageUrl={textOf(meal.imageUrl) || null} size={40} />
            <View style={styles.texts}>
              <Text variant="caption" color="textTertiary">
                {textOf(meal.name)}
              </Text>
              <Text numberOfLines={1}>{textOf(meal.title)}</Text>
            </View>
          </View>
        ))}
      {calories > 0 && (
        <Text variant="bodySmall" color="textSecondary">
          {t('{energy} {unit} on an average day', { energy: wholeText(calories), unit })}
        </Text>
      )}
    </CardShell>
  );
}

const styles = StyleSheet.create({
  meal: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1 },
});
