import { GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { sitePageAddress } from '#/lib/site/sitePageAddress';

export const GARMIN_PRIVACY_URL =
  process.env.EXPO_PUBLIC_GARMIN_PRIVACY_URL || 'https://www.garmin.com/en-US/privacy/connect/';

export const CORVANTA_PRIVACY_URL = sitePageAddress('/privacy');

/** What people agree to before something is sent, where the server brings no text of its own. */
export const GARMIN_TRANSFER_NOTICE_FALLBACK = phrase(
  "Sending to Garmin copies it to your {name} account, where Garmin's privacy notice applies: {address}. Garmin may keep what it receives even if you remove it here later. Only send workouts, runs and routes you're allowed to add to your Garmin account.",
  { name: GARMIN_CONNECT_NAME, address: GARMIN_PRIVACY_URL },
);
