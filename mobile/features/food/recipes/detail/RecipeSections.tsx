import { dishName } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Chip } from '#/components/inputs/Chip';
import { ScrollView } from 'react-native-gesture-handler';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NutritionFacts } from '../../nutrition-facts/NutritionFacts';
import { RecipeBreakdown } from '../cooking/RecipeBreakdown';
import { RunningTimers } from '../cooking/RunningTimers';
import { RecipeMacroPie } from '../pie/RecipeMacroPie';
import { type PieMode, pieTotal } from '../pie/pieSlices';
import { useRecipeUnits } from '../recipeUnits';
import { ServingsStepper } from './ServingsStepper';
import { type HeaderPlace, StickySectionHeader } from './StickySectionHeader';

interface RecipeSectionsProps {
  recipe: Recipe;
  scrollY: SharedValue<number>;
  pinAt: number;
}

const UNMEASURED: HeaderPlace = { top: Infinity, height: 0 };

/** How the dish is cooked, then what is in it. */
export function RecipeSections({ recipe, scrollY, pinAt }: RecipeSectionsProps) {
  const { t } = useLocalization();
  const yieldOf = recipe.servings && recipe.servings > 0 ? recipe.servings : 1;
  const [cooked, setCooked] = useState(yieldOf);
  const [mode, setMode] = useState<PieMode>('kcal');
  const [showsFacts, setShowsFacts] = useState(false);
  const cooking = useSharedValue(UNMEASURED);
  const nutrition = useSharedValue(UNMEASURED);
  const { perServingNutrition: perServing } = recipe;
  return (
    <>
      <StickySectionHeader scrollY={scrollY} pinAt={pinAt} place={cooking} next={nutrition}>
        <Text variant="h4">{t('Cook it')}</Text>
        <View style={styles.controls}>
          <UnitsSwitch />
          <ServingsStepper servings={cooked} onChange={setCooked} step={1} />
        </View>
      </StickySectionHeader>
      <View style={styles.section}>
        <RunningTimers recipeId={recipe.recipeId} />
        <RecipeBreakdown recipe={recipe} scale={cooked / yieldOf} />
      </View>
      {perServing && pieTotal(recipe, 'kcal') > 0 && (
        <>
          <StickySectionHeader scrollY={scrollY} pinAt={pinAt} place={nutrition}>
            <Text variant="h4">{t('In one serving')}</Text>
          </StickySectionHeader>
          <View style={styles.section}>
            <Card>
              <RecipeMacroPie recipe={recipe} mode={mode} onModeChange={setMode} />
            </Card>
            <Button
              variant="secondary"
              icon="list-outline"
              title={t('Nutrition facts')}
              onPress={() => setShowsFacts(true)}
            />
          </View>
          <BottomSheet
            visible={showsFacts}
            onClose={() => setShowsFacts(false)}
            title={recipe.name && t(dishName(recipe.name))}
            maxHeight={0.9}
          >
            <ScrollView contentContainerStyle={styles.facts}>
              <NutritionFacts
                panel={perServing}
                grams={100}
                servingText={t('1 serving')}
                kcal={Math.round(perServing.kcal ?? 0)}
              />
            </ScrollView>
          </BottomSheet>
        </>
      )}
    </>
  );
}

/** Amounts are kept as they were written, and only shown in the other system. */
function UnitsSwitch() {
  const { t } = useLocalization();
  const { system, setSystem } = useRecipeUnits();
  const isMetric = system === 'metric';
  return (
    <Chip
      icon="swap-horizontal"
      label={isMetric ? t('Metric') : t('US')}
      accessibilityLabel={isMetric ? t('Show amounts in US units') : t('Show amounts in metric units')}
      onPress={() => setSystem(isMetric ? 'imperial' : 'metric')}
    />
  );
}

const styles = StyleSheet.create({
  section: { ...pageColumn, gap: spacing.md, paddingBottom: spacing.lg },
  controls: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  facts: { padding: spacing.lg },
});
