import { phrase } from '@corvanta/shared/src/localization/phrase';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** What text messages with codes ask people to agree to. */
export const SMS_CONSENT = {
  lead: phrase(
    "We'll text a one-time code to this number. Msg & data rates may apply. Reply STOP to opt out, HELP for help.",
  ),
  terms: { label: phrase('Terms'), url: `${SITE_ORIGIN}/terms` },
  privacy: { label: phrase('Privacy Policy'), url: `${SITE_ORIGIN}/privacy` },
} as const;
