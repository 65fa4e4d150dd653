import { buildRunPlan } from '@corvanta/shared/src/activity/run-plans/buildRunPlan';
import type { RunPlan } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import type { RunPlanDocument } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { untoldWeek } from '@corvanta/shared/src/activity/run-plans/weekReview';
import { useMemo } from 'react';
import { toast } from '#/components/toast/toast';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useLocalRunPlan } from './localRunPlan';
import { WeekReviewRow } from './plan/WeekReviewRow';
import { saveRunPlan } from './syncRunPlan';
import { useCompletedSessions } from './useCompletedSessions';
import { usePlanSoFar } from './usePlanSoFar';
import { useRecordedRuns } from './useRecordedRuns';

interface UntoldWeek {
  document: RunPlanDocument;
  plan: RunPlan;
  weekIndex: number;
}

/** The week of the person's plan that is over, if nothing is known of it. */
export function useUntoldWeek(): UntoldWeek | null {
  const today = useToday();
  const { document } = useLocalRunPlan();
  const soFar = usePlanSoFar(document);
  const done = useCompletedSessions();
  const { recorded, isKnown } = useRecordedRuns(document?.settings.startDate ?? today);
  return useMemo(() => {
    if (!document || !soFar || !isKnown) return null;
    const plan = buildRunPlan(soFar);
    const week = untoldWeek(plan, document, today, recorded, done);
    return week && { document, plan, weekIndex: week.index };
  }, [document, done, isKnown, recorded, soFar, today]);
}

/** Asks how that week was, since whoever runs without the app would never be led back from a pause. */
export function UntoldWeekRow(week: UntoldWeek) {
  const { t } = useLocalization();
  const save = (reviewed: RunPlanDocument) =>
    saveRunPlan(reviewed).catch(() => toast.error(t('Your plan could not be saved. Please try again.')));
  return (
    <WeekReviewRow
      {...week}
      completedSessionIds={useCompletedSessions()}
      onReview={(now) => void save(now)}
    />
  );
}
