import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** What people do on a way, in the words of its sport. */
export function takeRouteLabel({ activityType }: Pick<FitnessActivity, 'activityType'>): Phrase {
  if (activityType === 'RUN') return phrase('Run this route');
  return activityType === 'CYCLE' ? phrase('Ride this route') : phrase('Take this route');
}
