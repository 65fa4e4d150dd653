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
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { runEditorSummary } from '../planSummary';
import { NextRunCard } from './NextRunCard';
import { PlanNotice } from './PlanNotice';
import { PlanWeeks } from './PlanWeeks';
import { RunPlanDayList } from './RunPlanDayList';
import { RunSheet } from './RunSheet';

interface RunPlanDetailViewProps {
  document: RunPlanDocument;
  completedSessionIds: ReadonlySet<string>;
  /** Without it the plan can only be looked at. */
  onStartRun?: ((run: RunSession) => void) | undefined;
}

/** A plan: its weeks, the days of one of them, and every run step by step. */
export function RunPlanDetailView(props: RunPlanDetailViewProps) {
  const { document, completedSessionIds, onStartRun } = props;
  const { settings } = document;
  const { t, language } = useLocalization();
  const today = useToday();
  const plan = useMemo(() => buildRunPlan(document), [document]);
  const [chosenWeek, setChosenWeek] = useState<number | null>(null);
  const [openRun, setOpenRun] = useState<RunSession | null>(null);
  const weekIndex = Math.min(chosenWeek ?? runPlanWeekIndexForDate(settings, today), plan.weeks.length - 1);
  const nextRun = nextPlannedRun(plan, today, completedSessionIds);
  const overview = runPlanOverview(plan, settings);
  const shortDate = (date: string) => calendarDayText(date, language, { day: 'numeric', month: 'short' });
  return (
    <>
      <ScrollView contentContainerStyle={[pageColumn, styles.page]}>
        {onStartRun && <PlanNotice />}
        <View style={styles.title}>
          <Text variant="h2">{t(runPlanTitle(settings))}</Text>
          <Text color="textSecondary">{t(runEditorSummary(settings, shortDate))}</Text>
        </View>
        {onStartRun && nextRun && <NextRunCard run={nextRun} onOpen={() => setOpenRun(nextRun)} />}
        <PlanWeeks plan={plan} weekIndex={weekIndex} onShowWeek={setChosenWeek} />
        <RunPlanDayList
          days={runPlanWeekDays(plan, settings, weekIndex)}
          nextRunId={nextRun?.id}
          completedSessionIds={completedSessionIds}
          onRunPress={setOpenRun}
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
      <RunSheet run={openRun} onClose={() => setOpenRun(null)} onStart={onStartRun} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, paddingVertical: spacing.lg },
  title: { gap: spacing.xs },
});
