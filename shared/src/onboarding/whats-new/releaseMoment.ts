import { compareReleaseKeys } from './releaseKeys.ts';

export const RELEASE_SEEN_STORAGE_KEY = 'corvanta-release-seen-v1';

const SEEN_PREFIX = 'whats-new:';

/** How an account remembers that its owner has seen the news of a release. */
export const releaseSeenId = (release: string) => `${SEEN_PREFIX}${release}`;

/** The newest release among what an account has seen. */
export function newestReleaseSeenIn(ids: readonly string[] | null | undefined): string | null {
  const releases = (ids ?? []).flatMap((id) => {
    const release = id.startsWith(SEEN_PREFIX) ? id.slice(SEEN_PREFIX.length) : '';
    return /^\d+\.\d+$/.test(release) ? [release] : [];
  });
  return releases.toSorted(compareReleaseKeys).at(-1) ?? null;
}

export type OnboardingPhase = 'arriving' | 'onboarding' | 'settled';

/** New people are told nothing of an update that they never knew without: the release only counts as seen. */
export type ReleaseMomentDecision = 'show' | 'stamp' | 'none';

export function releaseMomentFor(
  release: string | null,
  lastSeen: string | null,
  phase: OnboardingPhase,
): ReleaseMomentDecision {
  if (!release || (lastSeen && compareReleaseKeys(release, lastSeen) <= 0)) return 'none';
  return phase === 'arriving' ? 'stamp' : 'show';
}

/** "later" is for news that isn't published yet. */
export type ReleaseMomentPlan = 'notes' | 'later' | 'none';

export const releaseMomentPlan = (moment: {
  decision: ReleaseMomentDecision;
  notesReady: boolean;
}): ReleaseMomentPlan => (moment.decision !== 'show' ? 'none' : moment.notesReady ? 'notes' : 'later');

/** Follows somebody through the first questions, at whose end the release counts as seen. */
export function watchOnboarding(isWatching: boolean, phase: OnboardingPhase | null) {
  if (phase === null) return { watching: isWatching, stampNow: false };
  return { watching: phase === 'onboarding', stampNow: phase === 'settled' && isWatching };
}
