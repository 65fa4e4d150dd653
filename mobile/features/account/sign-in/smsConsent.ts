import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** What text messages with codes ask people to agree to. */
export const SMS_CONSENT = {
  lead: "We'll text a one-time code to this number. Msg & data rates may apply. Reply STOP to opt out, HELP for help.",
  seeOur: 'See our',
  and: 'and',
  terms: { label: 'Terms', url: `${SITE_ORIGIN}/terms`, path: '/terms' },
  privacy: { label: 'Privacy Policy', url: `${SITE_ORIGIN}/privacy`, path: '/privacy' },
} as const;

const { lead, seeOur, and, terms, privacy } = SMS_CONSENT;

export const SMS_CONSENT_TEXT = `${lead} ${seeOur} ${terms.label} ${and} ${privacy.label}.`;
