import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { type HistoryRow, toHistoryRows } from '@corvanta/shared/src/training/workout/historyWeeks';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { WorkoutListSkeleton } from '#/components/poster/WorkoutListSkeleton';
import { tabColumn, spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { HistoryCalendarSheet } from './calendar/HistoryCalendarSheet';
import { HistoryEmptyState } from './list/HistoryEmptyState';
import { HistoryEntryRow } from './list/HistoryEntryRow';
import { useRowMenus } from './list/useRowMenus';
import type { useHistory } from './useHistory';
import { WeekHeading } from './WeekHeading';

interface ActivityHistoryProps {
  history: ReturnType<typeof useHistory>;
  onOpen: (entry: HistoryEntry) => void;
  /** The entry whose page stands beside the list. */
  chosenKey?: string | undefined;
}

/** Everything that somebody has done, week by week. */
export function ActivityHistory({ history, onOpen, chosenKey }: ActivityHistoryProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const weekStart = useWeekStartsOn();
  const { entries, isSettled, hasFailed, retry, loadMore } = history;
  const rows = useMemo(() => toHistoryRows(entries, weekStart), [entries, weekStart]);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const { openMenu, menus } = useRowMenus();

  const latestOnOpen = useLatest(onOpen);
  const open = useCallback((entry: HistoryEntry) => latestOnOpen.current(entry), [latestOnOpen]);
  const renderRow = useCallback(
    ({ item }: { item: HistoryRow<HistoryEntry> }) =>
      item.type === 'week' ? (
        <View style={tabColumn}>
          <WeekHeading firstDay={item.key} count={item.count} />
        </View>
      ) : (
        <View style={styles.row}>
          <HistoryEntryRow
            entry={item.entry}
            onOpen={open}
            onOpenMenu={openMenu}
            isChosen={item.key === chosenKey}
          />
        </View>
      ),
    [chosenKey, open, openMenu],
  );

  const failure = (
    <ErrorState title={t('Your history could not be read')} message={t('Nothing is lost.')} onRetry={retry} />
  );
  const nothing = hasFailed ? failure : isSettled ? <HistoryEmptyState /> : <ListSkeleton />;
  return (
    <>
      <WorkspaceList
        data={rows}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        getItemType={(row) => (row.type === 'week' ? 'week' : row.entry.kind)}
        ListHeaderComponent={
          rows.length > 0 || hasFailed ? (
            <>
              <ChipScroll>
                <Chip
                  icon="stats-chart-outline"
                  label={t('Statistics')}
                  onPress={() => navigation.navigate('TrainingStats')}
                />
                <Chip icon="calendar-outline" label={t('Calendar')} onPress={() => setIsCalendarOpen(true)} />
                <Chip
                  icon="download-outline"
                  label={t('Import')}
                  onPress={() => navigation.navigate('ImportWorkouts')}
                />
              </ChipScroll>
              {hasFailed && rows.length > 0 && (
                <ErrorState title={t('Some of your history could not be read')} onRetry={retry} />
              )}
            </>
          ) : null
        }
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        topRoom={0}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
      <HistoryCalendarSheet
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onOpen={(entry) => {
          setIsCalendarOpen(false);
          onOpen(entry);
        }}
      />
      {menus}
    </>
  );
}

const ListSkeleton = () => (
  <View style={styles.skeleton}>
    <WorkoutListSkeleton />
  </View>
);

/** Begins where the title above does, also on wide windows. */

const styles = StyleSheet.create({
  skeleton: { paddingTop: spacing.md },
  row: { ...tabColumn, paddingBottom: spacing.md },
});
