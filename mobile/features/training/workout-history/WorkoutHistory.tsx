/*
 * Lists past workouts under week headings, with a calendar, a menu for each workout and more pages
 * loaded towards the end. usePastWorkouts supplies the workouts, and toHistoryRows turns them into
 * one flat list in which headings and workouts alternate as rows. Rows are drawn by renderRow,
 * which gets functions with a steady identity so that the list is not redrawn for nothing. The
 * calendar and the menu exist once beside the list and are opened from its header and its rows.
 */
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { type HistoryRow, toHistoryRows, weekLabel } from '@corvanta/shared/src/workout/historyWeeks';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipRow } from '#/components/inputs/ChipRow';
import { LongList } from '#/components/lists/LongList';
import { WorkoutListBones } from '#/components/poster/WorkoutListBones';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useWorkoutActions } from '#/features/training/workout-actions/useWorkoutActions';
import { WorkoutMenu } from '#/features/training/workout-actions/WorkoutMenu';
import { useLatest } from '#/hooks/useLatest';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from '#/shell/chrome/workspaceChrome';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { HistoryCalendarSheet } from './HistoryCalendarSheet';
import { HistoryEmptyState } from './list/HistoryEmptyState';
import { usePastWorkouts } from './usePastWorkouts';
import { WorkoutHistoryCard } from './WorkoutHistoryCard';

interface WorkoutHistoryProps {
  /**
   * Called from a card in the list and from the calendar alike. It may be a new function at each
   * render.
   */
  onOpen: (workout: Workout) => void;
  /** The workout whose page stands beside the list. */
  chosenId?: string | undefined;
}

/** Everything that somebody has trained, week by week. */
export function WorkoutHistory({ onOpen, chosenId }: WorkoutHistoryProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const weekStart = useWeekStartsOn();
  // There may be no workspace chrome around this list, in which case scrollY is undefined.
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad(0);
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  // An empty database may just mean that the first sync is not through, and must not be taken for
  // an empty history.
  const awaitsSync = useAwaitsFirstSync();
  const { workouts, error, loadMore } = usePastWorkouts();
  // Worked out anew when the workouts or the first day of the week change, since the latter moves
  // workouts to other weeks.
  const rows = useMemo(() => toHistoryRows(workouts ?? [], weekStart), [weekStart, workouts]);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const menu = useRowMenu();
  // Taken out of menu because that object is new at each render, while openMenu stays the same and
  // can be a dependency of renderRow.
  const { openMenu } = menu;

  // open keeps its identity although onOpen may not, and still calls the newest one. With onOpen
  // itself as a dependency, a parent that passes an inline function would renew renderRow at each
  // render.
  const latestOnOpen = useLatest(onOpen);
  const open = useCallback((workout: Workout) => latestOnOpen.current(workout), [latestOnOpen]);
  // chosenId is a dependency because the highlighted card depends on it: another choice gives a
  // new renderRow, and the rows are drawn again. The key of a week row serves as the first day of
  // that week.
  const renderRow = useCallback(
    ({ item }: { item: HistoryRow }) =>
      item.type === 'week' ? (
        <WeekHeading firstDay={item.key} count={item.count} />
      ) : (
        <View style={styles.row}>
          <WorkoutHistoryCard
            workout={item.workout}
            onPress={open}
            isChosen={item.workout.workoutId === chosenId}
            trailing={<MenuButton workout={item.workout} onOpen={openMenu} />}
          />
        </View>
      ),
    [chosenId, open, openMenu],
  );

  // undefined means not read yet. An empty list counts as waiting only until the first sync: []
  // shows the placeholder before it and the empty state after it.
  const isWaiting = workouts === undefined || (workouts.length === 0 && awaitsSync);
  // Stands in the list when there are no rows. An error goes first, since workouts may be
  // undefined then too and the placeholder would never end.
  const nothing = error ? (
    <ErrorState title={t('Your history could not be read')} />
  ) : isWaiting ? (
    <WorkoutListBones />
  ) : (
    <HistoryEmptyState />
  );
  // The header is left out while there are no rows, so the chips do not stand above an empty
  // state. Headings and cards have their own item types, so a recycled view is used again for a
  // row of the same kind.
  return (
    <>
      <LongList
        data={rows}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        ListHeaderComponent={
          rows.length > 0 ? (
            <ChipRow>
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
            </ChipRow>
          ) : null
        }
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        contentContainerStyle={{ paddingTop, paddingBottom }}
        maintainVisibleContentPosition={{ disabled: true }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => writeChromeScrollY(scrollY, nativeEvent.contentOffset.y)}
        onEndReached={loadMore}
        onEndReachedThreshold={1}
      />
      <PageFade />
      <HistoryCalendarSheet
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onOpen={(workout) => {
          // The calendar is closed as the workout is opened; its flag lives here and would
          // otherwise leave the sheet open over the list.
          setIsCalendarOpen(false);
          open(workout);
        }}
      />
      {menu.sheets}
    </>
  );
}

/** One menu for all rows, which keep no state of their own. */
function useRowMenu() {
  const navigation = useRootStackNavigation();
  const actions = useWorkoutActions();
  // The rest of the values belongs to the dialogs of this very start, so they are drawn together
  // with the menu below.
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  // Stays set when the menu closes, so the menu does not lose its content while it is
  // disappearing. Whether it is visible is kept apart in isOpen.
  const [chosen, setChosen] = useState<Workout | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Sets the workout and the flag together, so the menu does not open with the one before. The
  // state setters never change, hence no dependencies.
  const openMenu = useCallback((workout: Workout) => {
    setChosen(workout);
    setIsOpen(true);
  }, []);
  // Drawn once by WorkoutHistory outside the list, so scrolling a row away does not take its open
  // menu along. A start is ignored while another is still under way.
  const sheets = (
    <>
      <WorkoutMenu
        isOwner
        workout={chosen}
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        actions={actions}
        onStart={(workout) => !isStarting && startWorkoutFromTemplate(workout)}
      />
      <StartDialogs {...dialogs} />
    </>
  );
  return { openMenu, sheets };
}

/**
 * Hands its own workout to the shared menu. With onOpen as a prop, the button needs to know
 * nothing of how the menu is kept.
 */
function MenuButton({ workout, onOpen }: { workout: Workout; onOpen: (workout: Workout) => void }) {
  const { t } = useLocalization();
  return (
    <IconHitboxButton
      accessibilityLabel={t('Workout options')}
      onPress={() => onOpen(workout)}
      style={styles.menu}
    >
      <Icon name="ellipsis-horizontal" size={20} color="textSecondary" />
    </IconHitboxButton>
  );
}

/**
 * Takes the first day of the week as a date key. Today is read at each drawing, so a label that
 * depends on it is right again after the next one.
 */
function WeekHeading({ firstDay, count }: { firstDay: string; count: number }) {
  const { t, language } = useLocalization();
  const weekStart = useWeekStartsOn();
  return (
    <View style={styles.heading}>
      <Text variant="h4" role="heading" style={styles.week}>
        {t(weekLabel(firstDay, todayIso(), weekStart, toDeviceLocale(language)))}
      </Text>
      <Text variant="bodySmall" color="textSecondary">
        {count === 1 ? t('1 workout') : t('{count} workouts', { count })}
      </Text>
    </View>
  );
}

/** Begins where the title above does, also on wide windows. */
const column: ViewStyle = { ...pageColumn, alignSelf: 'flex-start' };

/**
 * Cards and week headings share the same column, which keeps their edges in line. In the heading,
 * the larger label and the smaller count sit on one baseline, and flex pushes the count to the far
 * end.
 */
const styles = StyleSheet.create({
  row: { ...column, paddingBottom: spacing.md },
  heading: {
    ...column,
    flexDirection: 'row',
    alignItems: 'baseline',
    paddingTop: spacing.sm,
    paddingBottom: spacing.sm,
  },
  week: { flex: 1 },
  menu: { width: 36, height: 44 },
});
