import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** The activity's page on the public site. What its owner keeps to himself has none. */
export const buildPublicActivityUrl = (
  { fitnessActivityId, showInFeed }: Pick<FitnessActivity, 'fitnessActivityId' | 'showInFeed'>,
  origin = SITE_ORIGIN,
): string | null => (showInFeed ? `${origin}/a/${encodeURIComponent(fitnessActivityId)}` : null);
