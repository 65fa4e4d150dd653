import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { entryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { recentFoodsOf } from '@corvanta/shared/src/food/nutrition/diary/recentFoodsOf';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { DayTimeField } from '#/components/time-range/DayTimeField';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MacroSplit } from '#/features/food/food-detail/MacroSplit';
import { FoodAvatar } from '#/features/food/food-icons/FoodAvatar';
import { MealSlotTiles } from '#/features/food/meal-tray/MealSlotTiles';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { entryAmount, entryName } from '../meals/entryTexts';
import { useEntryChanges } from '../meals/useEntryChanges';
import { CoreNutrients } from './CoreNutrients';
import { EntryAmount } from './EntryAmount';

const { accent } = getWorkspaceMeta('nutrition');

export function EntryContent({ entry }: { entry: DiaryEntry }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const now = useNow();
  const { move, moveTime } = useEntryChanges();
  const { brand, imageUrl } = entry.macroSnapshot ?? {};
  const name = t(entryName(entry));
  const amount = entryAmount(entry);
  const eatenAt = new Date(entry.loggedAt ?? Number.NaN);
  // Typed calories and recipes are no food that could be looked up.
  const food = entry.recipeId ? undefined : recentFoodsOf([entry])[0]?.food;
  const { foodItemId = null, offFoodId = null, customFoodId = null } = entry;
  return (
    <>
      <View style={styles.hero}>
        <FoodAvatar imageUrl={imageUrl} name={name} brand={brand} size={72} />
        <View style={styles.names}>
          <Text variant="h2" numberOfLines={3}>
            {name}
          </Text>
          <Text color="textSecondary">{[brand, amount && t(amount)].filter(Boolean).join(' · ')}</Text>
        </View>
      </View>
      <MacroSplit {...entryMacros(entry)} />
      <EntryAmount key={entry.servingUnit} entry={entry} />
      <CoreNutrients entry={entry} />
      <Card style={styles.when}>
        <MealSlotTiles
          accent={accent}
          slot={entry.mealSlot}
          onSelectSlot={(mealSlot) => move(entry, mealSlot)}
        />
        {!Number.isNaN(eatenAt.getTime()) && (
          <DayTimeField
            label={t('Eaten')}
            value={eatenAt}
            now={now}
            onChange={(time) => moveTime(entry, time)}
          />
        )}
      </Card>
      {food && (
        <DestinationCard
          layout="row"
          icon="nutrition-outline"
          title={t('See the food, or eat it again')}
          onPress={() =>
            navigation.navigate('NutritionFoodDetail', {
              food: { ...food, foodItemId, offFoodId, customFoodId, isCustom: Boolean(customFoodId) },
              mealSlot: entry.mealSlot,
              mode: 'view',
            })
          }
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  names: { flex: 1, gap: 2 },
  when: { gap: spacing.md },
});
