import { defaultMealSlotNow } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useNow } from '#/hooks/useNow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { MealBuilder } from './builder/MealBuilder';
import { MenuSkeleton } from './MenuSkeleton';
import { useBuilderMenu } from './useMenus';

/** A restaurant's dish that people put together themselves. */
export function MealBuilderScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { builderUrl, itemName, brandName, initialSelections, mealSlot, date, loggedAt } =
    useRootRouteParams<'NutritionMealBuilder'>();
  const { data: menu, error, mutate } = useBuilderMenu(builderUrl);
  const now = useNow();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={menu ? '' : (itemName ?? brandName ?? '')} />
      {menu ? (
        <MealBuilder
          menu={menu}
          builderUrl={builderUrl}
          initialSelections={initialSelections}
          ctx={{
            mealSlot: mealSlot ?? defaultMealSlotNow(now),
            date: date ?? null,
            ...(loggedAt !== undefined && { loggedAt }),
          }}
        />
      ) : error ? (
        <ErrorState
          variant="full"
          title={t('This dish needs a connection')}
          message={t('Once it was here, it opens without one.')}
          onRetry={() => mutate()}
        />
      ) : (
        <MenuSkeleton />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
