import { createGuidedRun } from '@corvanta/shared/src/activity/run-plans/guidedRunProgress';
import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { runPlanKey } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { prepareRunCoach } from '../run-cues/runCoachPack';
import { useLocalRunPlan } from './localRunPlan';

/** Opens the recorder with a run of the person's plan, and the coach in the ear. */
export function useStartPlannedRun() {
  const navigation = useRootStackNavigation();
  const { document, planId } = useLocalRunPlan();
  const personId = useAuth().authData?.userInfo.userId;
  return (run: RunSession) => {
    if (!document || !personId) return;
    const guidedRun = createGuidedRun(runPlanKey(document), run, personId, planId);
    void prepareRunCoach(); // it speaks as soon as the recording begins
    navigation.navigate('RecordActivity', { activityId: 'run', guidedRun });
  };
}
