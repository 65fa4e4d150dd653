import { useEffect } from 'react';
import {
  navigationWelcomePreviews,
  shouldShowNavigationWelcome,
} from '#/features/onboarding/tours/navigationWelcome';
import { whenSeenIsKnown } from '#/features/onboarding/seen/whenSeenIsKnown';
import {
  hasSeenAnySuperNavIntro,
  isSuperNavTourReplayWanted,
  useSuperNavTourReplays,
} from '#/features/onboarding/tours/superNavIntro';
import { areWalkthroughsDisabled } from '#/features/onboarding/tours/tourRegistry';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import { pagerTourDue } from './pagerTourDue';

const SETTLED_MS = 600;

/** Decides whether people are shown around their workspaces. One tour at each start is enough. */
export function PagerTourHost() {
  const replays = useSuperNavTourReplays();
  const previews = useExternalStore(navigationWelcomePreviews);
  const workspaceCount = useSuperNavWorkspaceKeys().length;
  useEffect(() => {
    let isWanted = true;
    // Right after a sign-in the person's workspaces come one after another.
    const timer = setTimeout(() => void settle(), SETTLED_MS);
    const decide = async () => {
      await whenSeenIsKnown();
      if (isSuperNavTourReplayWanted()) return 'moving';
      if (previews > 0) return 'tabs';
      if (areWalkthroughsDisabled()) return null;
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
  }, [previews, replays, workspaceCount]);
  return null;
}
