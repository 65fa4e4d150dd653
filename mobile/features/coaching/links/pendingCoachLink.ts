import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { COACH_LINK_KEY } from './coachLinkKey';
import { type CoachLink, parseCoachLink } from './parseCoachLink';

function readLink(stored: unknown): CoachLink | null {
  if (!isRecord(stored) || typeof stored.slug !== 'string') return null;
  return { slug: stored.slug, ...(typeof stored.token === 'string' && { token: stored.token }) };
}

/**
 * The coach's link that somebody has opened. It belongs to the device, since they may have to sign up first, and waits until
 * they have answered it or put it aside.
 */
export const pendingCoachLink = createPersistedExternalStore<CoachLink | null>({
  initialValue: null,
  ...deviceJson(COACH_LINK_KEY),
  sanitize: readLink,
});

export function rememberCoachLink(url: string) {
  const link = parseCoachLink(url);
  if (link) pendingCoachLink.set(link);
}

export const isSameCoachLink = (one: CoachLink, other: CoachLink) =>
  one.slug === other.slug && one.token === other.token;

/** A newer link stays. */
export function forgetCoachLink(link: CoachLink) {
  const pending = pendingCoachLink.getSnapshot();
  if (pending && isSameCoachLink(pending, link)) pendingCoachLink.set(null);
}
