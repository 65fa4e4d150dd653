import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import { isSession } from '@corvanta/shared/src/activity/recentActivities';
import { type HistoryRow, toHistoryRows } from '@corvanta/shared/src/training/workout/historyWeeks';
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { LongList } from '#/components/lists/LongList';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ActivityHistoryCard } from '../activity-history/ActivityHistoryCard';
import { useOpenActivity } from '../activity-history/useOpenActivity';
import { usePastActivities } from '../activity-history/usePastActivities';
import { WeekHeading } from '../activity-history/WeekHeading';
import { RecentActivitySkeleton } from '../activity-week/CardSkeleton';
import { SessionTiles } from './SessionTiles';

interface SessionEntry {
  key: string;
  at: number;
  past: PastActivity;
}

/** Fills a window. Runs and rides lie between the sessions, so a page of activities may hold none. */
const FIRST_SESSIONS = 6;

/** Yoga, dances, swims and whatever else needs no map: a way to begin one, and those before. */
export function SessionHubScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const weekStart = useWeekStartsOn();
  const { activities, hasMore, isSettled, hasFailed, retry, loadMore } = usePastActivities();
  const sessions = useMemo(
    () =>
      activities
        .filter(isSession)
        .map((past): SessionEntry => ({ key: past.key, at: Date.parse(past.activity.startedAt), past })),
    [activities],
  );
  const rows = useMemo(() => toHistoryRows(sessions, weekStart), [sessions, weekStart]);
  const latest = useLatest({ loadMore });
  const needsMore = hasMore && sessions.length < FIRST_SESSIONS;
  useEffect(() => {
    if (needsMore) latest.current.loadMore();
  }, [activities.length, latest, needsMore]);

  const latestOpen = useLatest(useOpenActivity());
  const open = useCallback((past: PastActivity) => latestOpen.current(past), [latestOpen]);
  const renderRow = useCallback(
    ({ item }: { item: HistoryRow<SessionEntry> }) =>
      item.type === 'week' ? (
        <View style={pageColumn}>
          <WeekHeading firstDay={item.key} count={item.count} />
        </View>
      ) : (
        <View style={styles.row}>
          <ActivityHistoryCard past={item.entry.past} onPress={open} />
        </View>
      ),
    [open],
  );
  return (
    <ThemedBackground>
      <ScreenHeader title={t('Sessions')} />
      <LongList
        data={rows}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        ListHeaderComponent={
          <View style={styles.row}>
            <SessionTiles />
          </View>
        }
        ListEmptyComponent={
          <View style={styles.row}>
            {hasFailed ? (
              <ErrorState title={t('Your sessions could not be read')} onRetry={retry} />
            ) : isSettled && !needsMore ? (
              <Text color="textSecondary" align="center">
                {t('Your first session lands here.')}
              </Text>
            ) : (
              <RecentActivitySkeleton />
            )}
          </View>
        }
        contentContainerStyle={{ paddingBottom: bottom + spacing['2xl'] }}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
    </ThemedBackground>
  );
}

const styles = StyleSheet.create({
  row: { ...pageColumn, paddingBottom: spacing.md },
});
