import { isStartRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import { GoalSection } from './GoalSection';
import { HistorySection } from './HistorySection';
import { SessionSection } from './SessionSection';
import type { SettingsSectionProps } from './settingsChanges';
import { WeekSection } from './WeekSection';

/** Everything that a plan is made of, from what the person runs for to how hilly their ways are. */
export function RunPlanEditorForm(props: SettingsSectionProps) {
  const isStart = isStartRunPlan(props.settings.goal);
  return (
    <>
      <GoalSection {...props} />
      {!isStart && <HistorySection {...props} />}
      <WeekSection {...props} />
      {!isStart && props.settings.experience !== 'new' && <SessionSection {...props} />}
    </>
  );
}
