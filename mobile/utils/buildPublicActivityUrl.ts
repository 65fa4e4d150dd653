import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { withReferrer } from './withReferrer';

type SharedActivity = Pick<FitnessActivity, 'fitnessActivityId' | 'showInFeed' | 'creatorProfile'>;

interface LinkOptions {
  origin?: string;
  /** Who shares it. */
  refUsername?: string | null | undefined;
}

/** The activity's page on the public site. What its owner keeps to himself has none. */
export function buildPublicActivityUrl(
  { fitnessActivityId, showInFeed, creatorProfile }: SharedActivity,
  { origin = SITE_ORIGIN, refUsername }: LinkOptions = {},
): string | null {
  const id = fitnessActivityId.trim();
  if (!id || !showInFeed) return null;
  const owner = creatorProfile?.userName?.trim();
  const path = [...(owner ? [owner] : []), id].map((part) => encodeURIComponent(part)).join('/');
  return withReferrer(`${origin}/a/${path}`, refUsername);
}
