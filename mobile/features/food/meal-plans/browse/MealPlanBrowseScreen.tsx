import {
  MEAL_PLAN_COST_BANDS,
  MEAL_PLAN_COST_BASIS,
  type MealPlanCostBand,
  type MealPlanCostTier,
} from '@corvanta/shared/src/food/meal-plans/costTiers';
import type { PublicMealPlan } from '@corvanta/shared/src/food/meal-plans/mealPlanAnswers';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useBrowsePublicMealPlans } from '#/lib/api/hooks/useBrowsePublicMealPlans.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { PlanCard } from './PlanCard';

/** Everybody's meal plans, by what they cost. */
export function MealPlanBrowseScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [tier, setTier] = useState<MealPlanCostTier | null>(null);
  const { data, error, mutate } = useBrowsePublicMealPlans({
    pageSize: 50,
    ...(tier && { maxCostTier: tier }),
  });
  const open = useCallback(
    ({ mealPlanId }: PublicMealPlan) => navigation.navigate('SharedMealPlan', { slug: mealPlanId }),
    [navigation],
  );
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Meal plans')} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.chips}>
          {MEAL_PLAN_COST_BANDS.map((band) => (
            <CostChip
              key={band.tier}
              band={band}
              isSelected={tier === band.tier}
              onPress={() => setTier(tier === band.tier ? null : band.tier)}
            />
          ))}
        </View>
        <Text variant="caption" color="textTertiary">
          {t(MEAL_PLAN_COST_BASIS)}
        </Text>
        {data?.data?.map((plan) => (
          <PlanCard key={plan.mealPlanId} plan={plan} onPress={open} />
        ))}
        {data?.data?.length === 0 && (
          <EmptyState
            icon="calendar-outline"
            title={t('No plan costs so little')}
            actionLabel={t('Show all plans')}
            onAction={() => setTier(null)}
          />
        )}
        {!data &&
          (error ? (
            <ErrorState title={t('Plans could not be loaded')} onRetry={() => mutate()} />
          ) : (
            [0, 1, 2].map((bone) => <Bone key={bone} height={240} borderRadius={16} delay={100 * bone} />)
          ))}
      </ScrollView>
    </View>
  );
}

interface CostChipProps {
  band: MealPlanCostBand;
  isSelected: boolean;
  onPress: () => void;
}

function CostChip({ band: { glyphs, estimate }, isSelected, onPress }: CostChipProps) {
  const { t } = useLocalization();
  const { surface, primary, borderLight } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={t('{glyphs} or cheaper, {estimate}', { glyphs, estimate })}
      accessibilityState={{ selected: isSelected }}
      activeOpacity={0.75}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.chip,
        { borderColor: isSelected ? primary : borderLight },
        isSelected && { backgroundColor: surface },
      ]}
    >
      <Text variant="label" color={isSelected ? 'primaryText' : 'textTertiary'}>
        {glyphs}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.md, paddingBottom: spacing.xl },
  chips: { flexDirection: 'row', gap: spacing.sm },
  chip: {
    minHeight: 44,
    minWidth: 64,
    paddingHorizontal: spacing.lg,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
