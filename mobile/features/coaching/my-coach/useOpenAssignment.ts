import { getMyRunningPlan } from '@corvanta/shared/src/api/client/getMyRunningPlan.generated';
import { updateMyRunningPlan } from '@corvanta/shared/src/api/client/updateMyRunningPlan.generated';
import {
  destinationForAssignment,
  mealPlanOpenAction,
  runPlanOpenAction,
} from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { useLocalRunPlan } from '#/features/activity/run-plans/localRunPlan';
import { followMealPlan, usePlanChoice } from '#/features/food/meal-plans/planChoice';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openWorkspaceFromDeepLink, openWorkspaceTabFromDeepLink } from '#/shell/requests/openWorkspace';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';

/** A plan that the person doesn't follow yet: they are asked before it takes the place of another. */
export type PendingStart =
  | { kind: 'meal'; assignment: CoachingAssignment }
  | { kind: 'run'; assignment: CoachingAssignment; planId: string; revision: number; token: string };

/** Opens what a coach has given, each where it lives. */
export function useOpenAssignment() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const isFocused = useIsFocused();
  const { plans, activePlanId } = usePlanChoice();
  const followsRunPlan = useLocalRunPlan().document !== null;
  const [pendingStart, setPendingStart] = useState<PendingStart | null>(null);
  const [loadingId, setLoadingId] = useState<string | null>(null);
  const isLoadingRef = useRef(false);
  const isHereRef = useRef(isFocused);
  useEffect(() => {
    isHereRef.current = isFocused;
  }, [isFocused]);
  /** A plan that the next sync brings. */
  const [awaited, setAwaited] = useState<CoachingAssignment | null>(null);

  const showPlanner = () => {
    openWorkspaceFromDeepLink('workout');
    navigation.navigate('MainTabs', { screen: 'NutritionTab' });
    openWorkspaceTabFromDeepLink('nutrition', 'plans');
  };

  const openMealPlan = (assignment: CoachingAssignment) => {
    const action = mealPlanOpenAction(assignment.assignedId, plans, activePlanId);
    if (action.kind === 'open') return showPlanner();
    if (action.kind === 'activate') return setPendingStart({ kind: 'meal', assignment });
    setAwaited(assignment);
    void optional.syncDatabase({}).catch(reportUnexpected);
    toast.info(t('This plan is still syncing from your coach. Try again in a moment.'));
  };

  // Who has gone elsewhere meanwhile stays there.
  useFocusEffect(useCallback(() => () => setAwaited(null), []));
  const hasArrived = awaited !== null && plans.some(({ mealPlanId }) => mealPlanId === awaited.assignedId);
  const shownStart = pendingStart ?? (hasArrived ? ({ kind: 'meal', assignment: awaited } as const) : null);
  const cancelStart = () => {
    setPendingStart(null);
    setAwaited(null);
  };

  const openRunPlan = async (assignment: CoachingAssignment) => {
    const { assignedId } = assignment;
    isLoadingRef.current = true;
    setLoadingId(assignment.id);
    try {
      const action = runPlanOpenAction((await getMyRunningPlan(assignedId)).data);
      if (!isHereRef.current) return;
      if (action.kind === 'broken') {
        toast.error(t('This run plan couldn’t be opened. Ask your coach to assign it again.'));
      } else if (action.kind === 'open') {
        navigation.navigate('DovAroru', { plan: action.token, savedPlanId: assignedId });
      } else {
        const { planId, revision, token } = action;
        setPendingStart({ kind: 'run', assignment, planId, revision, token });
      }
    } catch (failure) {
      toast.error(coachingErrorMessage(failure, t('Couldn’t load this run plan. Try again.')));
    } finally {
      isLoadingRef.current = false;
      setLoadingId(null);
    }
  };

  const openAssignment = (assignment: CoachingAssignment) => {
    if (isLoadingRef.current) return;
    const destination = destinationForAssignment(assignment);
    switch (destination?.kind) {
      case 'program':
        return navigation.navigate('ProgramDetail', { programId: destination.programId });
      case 'workout':
        return navigation.navigate('WorkoutDetail', { workoutId: destination.workoutId });
      case 'mealPlan':
        return openMealPlan(assignment);
      case 'runPlan':
        return void openRunPlan(assignment);
      case undefined:
    }
  };

  const { guard } = useSubmitGuard();
  const confirmStart = () =>
    guard(async (once) => {
      cancelStart();
      if (!shownStart) return;
      try {
        if (shownStart.kind === 'meal') {
          await followMealPlan(shownStart.assignment.assignedId);
          haptics.success();
          showPlanner();
          return;
        }
        const { planId, revision, token, assignment } = shownStart;
        await updateMyRunningPlan(planId, { expectedRevision: revision, status: 'Active' }, { once });
        haptics.success();
        navigation.navigate('DovAroru', { plan: token, savedPlanId: assignment.assignedId });
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t start the plan. Try again.')));
      }
    }, shownStart);

  return {
    openAssignment,
    confirmStart,
    pendingStart: shownStart,
    cancelStart,
    loadingId,
    /** Whether what is about to start takes the place of another. */
    replaces: shownStart?.kind === 'run' ? followsRunPlan : activePlanId !== null,
  };
}
