import { buildRunPlan } from '@corvanta/shared/src/running/buildRunPlan';
import type { RunSession } from '@corvanta/shared/src/running/RunPlan';
import { runPlanTitle } from '@corvanta/shared/src/running/runPlanCatalog';
import { runMinutesLabel } from '@corvanta/shared/src/running/runPlanLabels';
import type { RunPlanDocument } from '@corvanta/shared/src/running/runPlanSettings';
import {
  nextPlannedRun,
  runPlanOverview,
  runPlanWeekDays,
  runPlanWeekIndexForDate,
} from '@corvanta/shared/src/running/runPlanViews';
import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { runEditorSummary } from '../planSummary';
import { PlanWeeks } from './PlanWeeks';
import { RunPlanDayList } from './RunPlanDayList';
import { RunSheet } from './RunSheet';

interface RunPlanDetailViewProps {
  document: RunPlanDocument;
  completedSessionIds: ReadonlySet<string>;
  /** Without it the plan can only be looked at. */
  onStartRun?: ((run: RunSession) => void) | undefined;
  /** Stands above the plan. */
  notice?: ReactNode;
}

/** A plan: its weeks, the days of one of them, and every run step by step. */
export function RunPlanDetailView(props: RunPlanDetailViewProps) {
  const { document, completedSessionIds, onStartRun, notice } = props;
  const { settings } = document;
  const { t, language } = useLocalization();
  const today = useToday();
  const plan = useMemo(() => buildRunPlan(document), [document]);
  const [chosenWeek, setChosenWeek] = useState<number | null>(null);
  const [openRun, setOpenRun] = useState<RunSession | null>(null);
  const [isRunOpen, setRunOpen] = useState(false);
  const weekIndex = Math.min(chosenWeek ?? runPlanWeekIndexForDate(settings, today), plan.weeks.length - 1);
  const overview = runPlanOverview(plan, settings);
  const shortDate = (date: string) => calendarDayText(date, language, { day: 'numeric', month: 'short' });
  return (
    <>
      <ScrollView contentContainerStyle={[pageColumn, styles.page]}>
        {notice}
        <View style={styles.title}>
          <Text variant="h2">{t(runPlanTitle(settings))}</Text>
          <Text color="textSecondary">{t(runEditorSummary(settings, shortDate))}</Text>
        </View>
        <PlanWeeks plan={plan} weekIndex={weekIndex} onShowWeek={setChosenWeek} />
        <RunPlanDayList
          days={runPlanWeekDays(plan, settings, weekIndex)}
          nextRunId={nextPlannedRun(plan, today, completedSessionIds)?.id}
          completedSessionIds={completedSessionIds}
          onRunPress={(run) => {
            setOpenRun(run);
            setRunOpen(true);
          }}
        />
        <StatStripCard
          items={[
            { key: 'runs', label: t('Runs'), value: String(overview.totalRuns) },
            {
              key: 'average',
              label: t('Usual week'),
              value: t(runMinutesLabel(overview.averageWeeklyMinutes)),
            },
            { key: 'peak', label: t('Biggest week'), value: t(runMinutesLabel(overview.peakWeeklyMinutes)) },
          ]}
        />
      </ScrollView>
      {openRun && (
        <RunSheet
          run={openRun}
          visible={isRunOpen}
          onClose={() => setRunOpen(false)}
          onClosed={() => setOpenRun(null)}
          onStart={
            onStartRun &&
            (() => {
              setRunOpen(false);
              onStartRun(openRun);
            })
          }
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingVertical: spacing.lg },
  title: { gap: spacing.xs },
});
