import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipRow } from '#/components/inputs/ChipRow';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from '#/shell/chrome/workspaceChrome';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { findHere } from '../location/findHere';
import { RouteCard, RouteCardSkeleton } from './list/RouteCard';
import { RouteFilterSheet } from './list/RouteFilterSheet';
import { useImportRoute } from './list/useImportRoute';
import { NO_WISHES, type RouteWishes, useRoutes } from './list/useRoutes';

/** Ways worth taking again: the person's own and those that others share. */
export function ActivityRoutes() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad(0);
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  const [isFiltering, setFiltering] = useState(false);
  const { wishes, change, clear } = useWishes();
  const { routes, hasFailed, refresh, loadMore } = useRoutes(wishes);
  const { importRoute, isImporting } = useImportRoute((routeId) => {
    void refresh();
    if (routeId) navigation.navigate('RouteDetail', { routeId });
  });

  const latest = useLatest(navigation);
  const open = useCallback(
    ({ routeId }: SavedRoute) => latest.current.navigate('RouteDetail', { routeId }),
    [latest],
  );
  const renderRow = useCallback(
    ({ item }: { item: SavedRoute }) => (
      <View style={styles.row}>
        <RouteCard route={item} onPress={open} />
      </View>
    ),
    [open],
  );
  const isFiltered = Boolean(wishes.activityType ?? wishes.surface) || wishes.distance !== 'any';
  const nothing = hasFailed ? (
    <ErrorState title={t('The routes could not be loaded')} onRetry={refresh} />
  ) : !routes ? (
    [0, 120, 240].map((delay) => <RouteCardSkeleton key={delay} delay={delay} />)
  ) : isFiltered ? (
    <EmptyState
      icon="map-outline"
      title={t('No such route yet')}
      message={t('Fewer filters show more.')}
      actionLabel={t('Show all routes')}
      onAction={clear}
    />
  ) : (
    <EmptyState
      icon="map-outline"
      title={t('No routes yet')}
      message={t('Bring one as a GPX file, from a watch or another app.')}
      actionLabel={t('Import a GPX file')}
      onAction={importRoute}
    />
  );
  return (
    <>
      <LongList
        data={routes ?? []}
        renderItem={renderRow}
        keyExtractor={({ routeId }) => routeId}
        ListHeaderComponent={
          <View style={styles.head}>
            <ChipRow>
              <Chip
                icon="options-outline"
                label={t('Filter')}
                active={isFiltered}
                onPress={() => setFiltering(true)}
              />
              <Chip
                icon="locate-outline"
                label={t('Nearest')}
                active={wishes.sort === 'nearest'}
                onPress={() => change({ sort: wishes.sort === 'nearest' ? 'popular' : 'nearest' })}
              />
              <Chip
                icon="pencil-outline"
                label={t('Draw')}
                onPress={() => navigation.navigate('RouteBuilder')}
              />
              <Chip
                icon="download-outline"
                label={t('Import GPX')}
                disabled={isImporting}
                onPress={importRoute}
              />
            </ChipRow>
          </View>
        }
        ListEmptyComponent={<View style={[styles.row, styles.nothing]}>{nothing}</View>}
        contentContainerStyle={{ paddingTop, paddingBottom }}
        onRefresh={refresh}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => writeChromeScrollY(scrollY, nativeEvent.contentOffset.y)}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
      <PageFade />
      <RouteFilterSheet
        visible={isFiltering}
        wishes={wishes}
        onChange={change}
        onClose={() => setFiltering(false)}
      />
    </>
  );
}

/** The nearest can only be found for somebody whose place is known. */
function useWishes() {
  const { t } = useLocalization();
  const [wishes, setWishes] = useState(NO_WISHES);
  const take = (changes: Partial<RouteWishes>) => setWishes((before) => ({ ...before, ...changes }));
  const change = async (changes: Partial<RouteWishes>) => {
    if (changes.sort !== 'nearest') return take(changes);
    try {
      take({ ...changes, here: await findHere() });
    } catch {
      toast.info(t('Allow Corvanta to see where you are, to find routes nearby.'));
    }
  };
  return {
    wishes,
    change: (changes: Partial<RouteWishes>) => void change(changes),
    clear: () => setWishes(NO_WISHES),
  };
}

const styles = StyleSheet.create({
  head: { ...pageColumn, paddingHorizontal: 0 },
  row: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.sm },
  nothing: { gap: spacing.lg },
});
