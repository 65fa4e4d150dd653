import { releaseMomentFor, releaseMomentPlan } from '@corvanta/shared/src/onboarding/whats-new/releaseMoment';
import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { isQuietMoment } from '#/components/sheet/quietMoment';
import { useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { useLatest } from '#/hooks/useLatest';
import { navigateToWhatsNew } from '#/shell/navigation/navigateFromAnywhere';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { anyWorkspaceImmersive } from '#/shell/requests/immersive';
import { preloadReviewDeck } from '../reviews/reviewDeck';
import { whenSeenIsKnown } from '#/features/tours/seen/whenSeenIsKnown';
import { isTourShown } from '#/features/tours/guided-tours/tourLock';
import { preloadWelcomeFaces } from '../welcome/welcomeFaces';
import { loadWhatsNew } from './loadWhatsNew';
import { currentReleaseKey, readLastSeenRelease } from './releaseSeen';

const RELEASE_MOMENT_DELAY_MS = 4000;
const RELEASE_MOMENT_RETRY_GAP_MS = 30 * 60_000;

/** Of this start of the app. */
let momentSettled = false;
let lastLaterAt = -Infinity;

/** Opens the news of an update once, when nothing else is going on. */
export function ReleaseMomentHost() {
  useReleaseMoment(useIsHome());
  return null;
}

/** The first screen shows, and nobody is in the middle of something. */
function useIsHome(): boolean {
  const navigation = use(NavigationContainerRefContext);
  const [isHome, setHome] = useState(false);
  useEffect(() => {
    if (!navigation) return undefined;
    const look = () => {
      const { routes = [] } = navigation.getRootState() ?? {};
      setHome(routes.length === 1 && routes[0]?.name === 'MainTabs');
    };
    look();
    return navigation.addListener('state', look);
  }, [navigation]);
  const isImmersive = useExternalStore(anyWorkspaceImmersive);
  const presence = useWorkoutPresence();
  return isHome && !isImmersive && presence === 'none';
}

export function useReleaseMoment(isReady: boolean) {
  const latest = useLatest(isReady);
  useEffect(() => {
    if (!isReady || momentSettled || Date.now() - lastLaterAt < RELEASE_MOMENT_RETRY_GAP_MS) return;
    let isWanted = true;
    const timer = setTimeout(() => void decide(() => isWanted && latest.current), RELEASE_MOMENT_DELAY_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isReady, latest]);
}

async function decide(isWanted: () => boolean) {
  await whenSeenIsKnown();
  const release = currentReleaseKey();
  const decision = releaseMomentFor(release, await readLastSeenRelease(), 'settled');
  if (!isWanted()) return;
  if (!release || decision !== 'show') {
    momentSettled = true;
    return;
  }
  void preloadWelcomeFaces();
  void preloadReviewDeck();
  const notes = await loadWhatsNew(release);
  if (releaseMomentPlan({ decision, notesReady: notes.kind === 'ready' }) === 'later') {
    lastLaterAt = Date.now();
    return;
  }
  // It waits for the next quiet moment.
  if (!isWanted() || isTourShown() || !isQuietMoment()) return;
  momentSettled = true;
  navigateToWhatsNew({ source: 'update', release });
}
