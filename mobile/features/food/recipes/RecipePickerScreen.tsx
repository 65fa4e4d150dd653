import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { WorkspaceTabsContext } from '#/shell/requests/workspaceTabs';
import { NutritionRecipes } from './NutritionRecipes';

/** The recipes for one meal of one day. */
export function RecipePickerScreen() {
  const { t } = useLocalization();
  const { primary, background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { mealSlot, date } = useRootRouteParams<'NutritionRecipePicker'>() ?? {};
  // Where the list would show another tab, the person is done here.
  const tabs = useMemo(() => ({ setActiveTab: () => navigation.goBack() }), [navigation]);
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Recipes')} />
      <WorkspaceTabsContext value={tabs}>
        <NutritionRecipes
          accent={primary}
          initialSlot={mealSlot}
          initialDate={date}
          submitOffset={bottom + 12}
        />
      </WorkspaceTabsContext>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
