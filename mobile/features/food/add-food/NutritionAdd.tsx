import { parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import useSWR from 'swr';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SearchInput } from '#/components/inputs/SearchInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { readRecentFoods } from '#/db/nutrition/recentFoods';
import { dayText } from '#/lib/localization/dayText';
import { useOnReturn } from '#/hooks/useOnReturn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { MealTrayBar } from '../meal-tray/MealTrayBar';
import { MealTraySheet } from '../meal-tray/MealTraySheet';
import { NutritionAddHeaderRight } from '../meal-tray/NutritionAddHeaderRight';
import { useAutoCommitMealQueueOnLeave } from '../meal-tray/useAutoCommitMealQueueOnLeave';
import { warmBrandIndex } from '../restaurants/useBrandIndex';
import { AddFoodHome } from './AddFoodHome';
import { FoodResults } from './FoodResults';
import { useLoggingContext } from './useLoggingContext';
import { useSpokenFoods } from './useSpokenFoods';

const { accent } = getWorkspaceMeta('nutrition');
const MOST_RECENT = 20;

/** Gathers the foods of a meal. What waits in the tray is logged with its button, or by leaving. */
export function NutritionAdd() {
  const { t, language } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { userId } = useNutritionIdentity();
  const logging = useLoggingContext();
  const { ctx, change } = logging;
  const [text, setText] = useState('');
  const { data: recents = [], mutate } = useSWR(['recent-foods', userId], () => readRecentFoods(userId));
  useOnReturn(mutate); // from where a food was corrected
  useAutoCommitMealQueueOnLeave();
  // Their names and menus are known offline, too, once somebody has added food.
  useEffect(() => void warmBrandIndex(), []);
  useSpokenFoods(logging);

  const isToday = !ctx.date || ctx.date === toLocalYmd();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={isToday ? t('Add food') : dayText(parseYmd(ctx.date ?? ''), language)}
        right={<NutritionAddHeaderRight accent={accent} />}
      />
      <View style={styles.search}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={t('Search foods')}
          heightClassName="h-[52px]"
          maxLength={100}
        />
      </View>
      <View style={styles.rest}>
        {/* Before the foods: people with a keyboard would have to pass all of them to log their meal. */}
        <View style={styles.above}>
          <KeyboardStickyFooter>
            <View style={styles.footer}>
              <MealTrayBar onLogged={() => navigation.goBack()} />
            </View>
          </KeyboardStickyFooter>
        </View>
        <View style={styles.content}>
          {text.trim().length < 2 ? (
            <AddFoodHome
              accent={accent}
              mealSlot={ctx.mealSlot}
              onSelectSlot={(mealSlot) => change({ mealSlot })}
              recents={recents.slice(0, MOST_RECENT)}
              onSearch={setText}
            />
          ) : (
            <FoodResults text={text} recents={recents} accent={accent} onSearch={setText} />
          )}
        </View>
      </View>
      <MealTraySheet onLogged={() => navigation.goBack()} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { ...pageColumn, paddingBottom: spacing.sm },
  rest: { flex: 1, flexDirection: 'column-reverse' },
  above: { zIndex: 1 },
  content: { flex: 1 },
  footer: { ...pageColumn, paddingVertical: spacing.sm },
});
