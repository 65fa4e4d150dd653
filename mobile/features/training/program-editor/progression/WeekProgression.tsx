import { alignProgressionExercises } from '@corvanta/shared/src/training/programs/progression/progressionAlignment';
import { progressionSourceIssue } from '@corvanta/shared/src/training/programs/progression/progressionCopy';
import {
  programProgressionDays,
  programProgressionOccurrences,
} from '@corvanta/shared/src/training/programs/progression/progressionOccurrences';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScrollableSegments } from '#/components/inputs/ScrollableSegments';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { OpenProgramStore } from '../openPrograms';
import { type CompareItem, CompareRow, listComparison } from './CompareRow';
import { CopyTargetsSheet } from './CopyTargetsSheet';
import { EditTargetsSheet } from './EditTargetsSheet';
import { FIRST_VIEW, type ProgressionPanel } from './progressionView';
import { SourceWeeks } from './SourceWeeks';
import { useProgressionScopedState } from './useProgressionScopedState';

interface WeekProgressionProps {
  store: OpenProgramStore;
  /** Names the editor to which the draft belongs. */
  editor: string;
  /** The day that is shown first. */
  dayNumber: number;
}

/** One day of the program in all its weeks: how its targets rise, and the way to change and copy them. */
export function WeekProgression({ store, editor, dayNumber: firstDay }: WeekProgressionProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { measurementSystem } = useAuth();
  const { draft, enrollment } = useExternalStore(store);
  const { weeks } = draft;
  const [dayNumber, setDayNumber] = useState(firstDay);
  const [panel, setPanel] = useProgressionScopedState(`${editor}:${dayNumber}`, FIRST_VIEW);
  const change = (part: Partial<ProgressionPanel>) => setPanel((now) => ({ ...now, ...part }));

  const occurrences = useMemo(
    () => programProgressionOccurrences({ weeks, dayNumber, enrollment }),
    [dayNumber, enrollment, weeks],
  );
  const source =
    occurrences.find((one) => one.weekId === panel.sourceWeekId) ??
    occurrences.find((one) => one.exercises.length > 0);
  const items = useMemo(
    () =>
      source
        ? listComparison(
            source,
            occurrences.map((week) => ({ week, ...alignProgressionExercises(source, week) })),
          )
        : [],
    [occurrences, source],
  );
  const days = useMemo(() => programProgressionDays(weeks).filter((day) => day.sessions > 0), [weeks]);
  const issue = progressionSourceIssue(source);

  const edit = ({ week, cell }: Extract<CompareItem, { kind: 'week' }>) => {
    if (cell.status !== 'match') return;
    const { dataIndex, key } = cell.entry;
    change({ notice: null, view: { at: 'edit', weekId: week.weekId, dataIndex, key } });
  };
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t('Week by week')} />
      <LongList
        data={items}
        keyExtractor={({ id }) => id}
        getItemType={({ kind }) => kind}
        contentContainerStyle={styles.page}
        ListHeaderComponent={
          <View style={styles.header}>
            {days.length > 1 && (
              <ScrollableSegments
                items={days.map((day) => ({
                  value: String(day.dayNumber),
                  label: t('Day {n}', { n: day.dayNumber }),
                }))}
                value={String(dayNumber)}
                onChange={(value) => setDayNumber(Number(value))}
              />
            )}
            <SourceWeeks
              weeks={occurrences}
              sourceId={source?.weekId}
              onChoose={(sourceWeekId) => change({ sourceWeekId, notice: null })}
            />
            {panel.notice && (
              <LiveRegion style={styles.notice}>
                <Icon name="checkmark-circle" size={20} color="success" />
                <Text variant="label" style={styles.noticeText}>
                  {panel.notice}
                </Text>
              </LiveRegion>
            )}
          </View>
        }
        ListEmptyComponent={
          <EmptyState
            icon="trending-up-outline"
            title={t('Nothing to compare yet')}
            message={t('Give this day a workout with exercises first.')}
          />
        }
        renderItem={({ item }) => <CompareRow item={item} system={measurementSystem} onEdit={edit} />}
      />
      <BottomBar>
        {issue && source && (
          <Text variant="bodySmall" color="textSecondary">
            {t(issue)}
          </Text>
        )}
        <Button
          size="lg"
          icon="copy-outline"
          title={t('Copy to later weeks')}
          disabled={issue !== null}
          onPress={() => change({ view: { at: 'copy', destinationWeekIds: [], error: null } })}
        />
      </BottomBar>
      <EditTargetsSheet {...{ store, dayNumber, panel, setPanel, occurrences }} system={measurementSystem} />
      <CopyTargetsSheet {...{ store, dayNumber, panel, setPanel, occurrences, source }} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, paddingBottom: spacing['2xl'] },
  header: { gap: spacing.md, paddingBottom: spacing.sm },
  notice: { flexDirection: 'row', gap: spacing.sm, alignItems: 'center' },
  noticeText: { flex: 1 },
});
