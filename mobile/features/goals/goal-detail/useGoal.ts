import { getGoalInstance } from '@corvanta/shared/src/api/client/getGoalInstance.generated';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useEffect, useState } from 'react';
import { deleteLocalGoalProgress, fetchGoalProgressForInstance } from '#/db/goals/goalTables';
import { markLocalGoalInstanceDeleted, mirrorSyncedGoalInstance } from '#/db/goals/goalTables';
import { isGoneFailure } from '#/lib/client/apiErrors';
import { isMirroredSharedGoal, reconcileMirroredSharedGoal } from '../goal-records/mirroredGoals';
import { useLocalGoalInstancesState } from '../goal-records/useGoals';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Found =
  | { goal: GoalInstance; isOwn: boolean }
  | { goal: null; reason: 'loading' | 'gone' | 'unreachable' };

const fetchInstance = async (goalInstanceId: string) => (await getGoalInstance(goalInstanceId)).data;

async function discardInstance(goalInstanceId: string) {
  await markLocalGoalInstanceDeleted(goalInstanceId);
  for (const { creatorGoalProgressId } of await fetchGoalProgressForInstance(goalInstanceId)) {
    await deleteLocalGoalProgress(creatorGoalProgressId);
  }
}

const OPERATIONS = { fetchInstance, mirrorInstance: mirrorSyncedGoalInstance, discardInstance };

/** A goal of the person's, or one that somebody shows them. Copies of other people's goals are brought up to date. */
export function useGoal(goalInstanceId: string): Found & { retry: () => void } {
  const { creatorProfileId } = useGoalsIdentity();
  const { instances, loaded } = useLocalGoalInstancesState();
  const own = instances.find((goal) => goal.goalInstanceId === goalInstanceId);
  const isCopy = own !== undefined && isMirroredSharedGoal(own, creatorProfileId);
  const [shown, setShown] = useState<{ id: string; goal: GoalInstance | 'gone' | 'unreachable' }>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (own && isCopy)
      void reconcileMirroredSharedGoal(own, creatorProfileId, OPERATIONS).catch(reportUnexpected);
    // Once for each visit: what the server tells changes the copy itself.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [creatorProfileId, goalInstanceId, isCopy]);

  const isForeign = loaded && !own;
  useEffect(() => {
    if (!isForeign) return;
    let isWanted = true;
    const tell = (goal: GoalInstance | 'gone' | 'unreachable') => {
      if (isWanted) setShown({ id: goalInstanceId, goal });
    };
    fetchInstance(goalInstanceId).then(tell, (failure: unknown) =>
      tell(isGoneFailure(failure) ? 'gone' : 'unreachable'),
    );
    return () => {
      isWanted = false;
    };
  }, [attempt, goalInstanceId, isForeign]);

  const retry = () => setAttempt((count) => count + 1);
  if (own) return { goal: own, isOwn: true, retry };
  const told = shown?.id === goalInstanceId ? shown.goal : 'loading';
  return typeof told === 'string' ? { goal: null, reason: told, retry } : { goal: told, isOwn: false, retry };
}
