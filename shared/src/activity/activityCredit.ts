import { aggregateAttribution, type Attribution } from '../health/garminCredits.ts';
import { GARMIN_CREDIT } from '../health/garminNames.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';

interface Credited {
  source?: string | null;
  sourceAttribution?: Attribution;
}

/** Whom to credit for an activity's data. */
export function activityCredit(activity: Credited | null | undefined): string | null {
  const name = activity?.sourceAttribution?.trim();
  if (name) return name;
  return activity?.source?.toUpperCase() === 'GARMIN' ? GARMIN_CREDIT : null;
}

/** Whom to credit for sums over activities. Only Garmin asks for this. */
export const totalsCredit = (activities: readonly Credited[]): Phrase | null =>
  aggregateAttribution(
    activities.map(activityCredit).filter((credit) => credit !== null && /^garmin\b/i.test(credit)),
  );

export function withShareCredit(caption: Phrase, credit: Attribution): Phrase {
  const name = credit?.trim();
  return name ? phrase('{caption} Recorded with {device}.', { caption, device: name }) : caption;
}
