import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { BEST_FIT_MIN_SCORE } from '@corvanta/shared/src/food/restaurants/mealFit';
import { type ScoredDish, scoreMenu } from '@corvanta/shared/src/food/restaurants/scoreMenu';
import { searchMenu } from '@corvanta/shared/src/food/restaurants/searchMenu';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useLocalActiveDietaryProfileState, useLocalActiveTargetState } from '../diary/useLocalNutrition';
import { useNutritionIdentity } from '../diary/useNutritionIdentity';
import { useMealQueue } from '../meal-tray/mealQueue';
import { trayMeal } from '../meal-tray/trayMeal';
import { DishRow } from './DishRow';
import { MenuSkeleton } from './MenuSkeleton';
import { MenuFitCard } from './MenuFitCard';
import { RecentBuildList } from './RecentBuildList';
import { TrayFooter } from './TrayFooter';
import { useBrandMenu, useBuilderMenus } from './useMenus';
import { useMealFitTarget } from './useMealFitTarget';
import { useOpenMealBuilder } from './useOpenMealBuilder';
import { useRecentBuilds } from './useRecentBuilds';

const { accent } = getWorkspaceMeta('nutrition');

type Row = { kind: 'title'; key: string; title: Phrase } | { kind: 'dish'; key: string; dish: ScoredDish };

/** A restaurant's dishes: first those that fit the person and what is left of the day. */
export function RestaurantMenuScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { slug, name, menuUrl } = useRootRouteParams<'NutritionRestaurantMenu'>();
  const [text, setText] = useState('');
  const { data: menu, error, mutate } = useBrandMenu(menuUrl);
  const builders = useBuilderMenus(menu?.items ?? []);
  const builds = useRecentBuilds(slug);
  const openBuilder = useOpenMealBuilder();
  const { mealSlot, date } = trayMeal(useMealQueue().ctx, useNow());
  const { ready: isTargetRead } = useLocalActiveTargetState();
  const fit = useMealFitTarget({ date: toLocalYmd(date), mealSlot });
  const { userId } = useNutritionIdentity();
  const { profile: eater, ready: isEaterRead } = useLocalActiveDietaryProfileState(userId ?? '');
  const dishes = useMemo(
    () => scoreMenu(menu?.items ?? [], builders, { ...fit, eater }, t),
    [builders, eater, fit, menu, t],
  );
  const isSearching = text.trim() !== '';
  const rows = useMemo(() => toRows(dishes, text), [dishes, text]);
  const first = rows.find((row) => row.kind === 'dish');
  useAnnouncedResults(text.trim(), menu && (first?.dish.item.name ?? null));

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={name} />
      {menu && isTargetRead && isEaterRead ? (
        <>
          <View style={styles.search}>
            <SearchInput
              value={text}
              onChangeText={setText}
              placeholder={t('Search the menu')}
              maxLength={60}
            />
          </View>
          <LongList
            data={rows}
            keyExtractor={({ key }) => key}
            getItemType={({ kind }) => kind}
            renderItem={({ item: row }) =>
              row.kind === 'title' ? (
                <SectionTitle title={t(row.title)} />
              ) : (
                <DishRow
                  brandName={name}
                  dish={row.dish}
                  accent={accent}
                  onOpen={() => {
                    const { item, build } = row.dish;
                    if (item.builderUrl === undefined) return;
                    openBuilder({
                      builderUrl: item.builderUrl,
                      itemName: item.name,
                      brandName: name,
                      initialSelections: build,
                    });
                  }}
                />
              )
            }
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              isSearching ? null : (
                <View style={styles.head}>
                  <MenuFitCard mealSlot={mealSlot} target={fit.target} />
                  <RecentBuildList builds={builds} accent={accent} />
                </View>
              )
            }
            ListEmptyComponent={
              <EmptyState
                compact
                icon="search-outline"
                title={t('Nothing found')}
                message={t('Try fewer words.')}
              />
            }
            ListFooterComponent={<View style={styles.end} />}
          />
        </>
      ) : error ? (
        <ErrorState
          variant="full"
          title={t('This menu needs a connection')}
          message={t('Once it was here, it opens without one.')}
          onRetry={() => mutate()}
        />
      ) : (
        <MenuSkeleton />
      )}
      <TrayFooter />
    </View>
  );
}

/** A search keeps the menu's order; otherwise what fits best comes first. */
function toRows(dishes: readonly ScoredDish[], text: string): Row[] {
  const toRow = (dish: ScoredDish): Row => ({ kind: 'dish', key: dish.item.sourceId, dish });
  if (text.trim()) {
    const byName = dishes.map((dish) => ({ name: dish.item.name, dish }));
    return searchMenu(byName, text).map(({ dish }) => toRow(dish));
  }
  const isFitting = ({ score }: ScoredDish) => score !== null && score >= BEST_FIT_MIN_SCORE;
  const fitting = dishes.filter(isFitting).toSorted((a, b) => (b.score ?? 0) - (a.score ?? 0));
  const others = dishes.filter((dish) => !isFitting(dish));
  const rows: Row[] = [];
  if (fitting.length > 0) {
    rows.push({ kind: 'title', key: 'fitting', title: phrase('Fits your day') }, ...fitting.map(toRow));
  }
  if (others.length > 0) {
    const title = fitting.length > 0 ? phrase('Everything else') : phrase('Menu');
    rows.push({ kind: 'title', key: 'others', title }, ...others.map(toRow));
  }
  return rows;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { ...pageColumn, paddingBottom: spacing.sm },
  list: pageColumn,
  head: { gap: spacing.lg, paddingTop: spacing.sm },
  end: { height: 120 },
});
