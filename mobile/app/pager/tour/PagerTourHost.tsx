import { useEffect } from 'react';
import {
  navigationWelcomePreviews,
  shouldShowNavigationWelcome,
} from '#/features/tours/guided-tours/navigationWelcome';
import { whenSeenIsKnown } from '#/features/tours/seen/whenSeenIsKnown';
import {
  hasSeenAnySuperNavIntro,
  isFirstWorkoutAwaited,
  isSuperNavTourReplayWanted,
  useSuperNavTourReplays,
} from '#/features/tours/guided-tours/superNavIntro';
import { areWalkthroughsDisabled } from '#/features/tours/guided-tours/tourRegistry';
import { usePastWorkouts } from '#/features/training/workout-history/usePastWorkouts';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import { pagerTourDue } from './pagerTourDue';

const SETTLED_MS = 600;

/** Decides whether people are shown around their workspaces. One tour at each start is enough. */
export function PagerTourHost() {
  const replays = useSuperNavTourReplays();
  const previews = useExternalStore(navigationWelcomePreviews);
  const workspaceCount = useSuperNavWorkspaceKeys().length;
  const isAwaited = useExternalStore(isFirstWorkoutAwaited);
  useEffect(() => {
    if (isAwaited) pagerTourDue.set(null); // it may have been due since the first questions
  }, [isAwaited]);
  useEffect(() => {
    let isWanted = true;
    // Right after a sign-in the person's workspaces come one after another.
    const timer = setTimeout(() => void settle(), SETTLED_MS);
    const decide = async () => {
      await whenSeenIsKnown();
      if (isSuperNavTourReplayWanted()) return 'moving';
      if (previews > 0) return 'tabs';
      if (areWalkthroughsDisabled() || isAwaited) return null;
      if (!(await hasSeenAnySuperNavIntro())) return 'moving';
      return (await shouldShowNavigationWelcome()) ? 'tabs' : null;
    };
    const settle = async () => {
      const due = await decide().catch(() => null); // without an answer, no tour
      if (isWanted && due) pagerTourDue.set(due);
    };
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isAwaited, previews, replays, workspaceCount]);
  return isAwaited && <FirstWorkoutWatch />;
}

function FirstWorkoutWatch() {
  const { workouts = [] } = usePastWorkouts(1);
  const isFinished = workouts.length > 0;
  useEffect(() => {
    if (isFinished) isFirstWorkoutAwaited.set(false);
  }, [isFinished]);
  return null;
}
