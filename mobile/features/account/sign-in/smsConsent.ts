import { phrase } from '@corvanta/shared/src/localization/phrase';
import { sitePageAddress } from '#/lib/site/sitePageAddress';

/** What text messages with codes ask people to agree to. */
export const SMS_CONSENT = {
  lead: phrase(
    "We'll text a one-time code to this number. Msg & data rates may apply. Reply STOP to opt out, HELP for help.",
  ),
  terms: {
    label: phrase('Terms'),
    get url() {
      return sitePageAddress('/terms');
    },
  },
  privacy: {
    label: phrase('Privacy Policy'),
    get url() {
      return sitePageAddress('/privacy');
    },
  },
} as const;
