import {
  ATTRIBUTION_HEADER,
  attributionFromQuery,
  serializeAttribution,
} from '@corvanta/shared/src/account/attribution';
import { validateUsername } from '@corvanta/shared/src/account/userName';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { getOpeningLink, onLink } from '#/platform/links/links';
import { APP_INFO_HEADERS } from './appInfoHeaders';

const KEY = 'cv-referrer';

/** Remembers until the sign-up who has brought somebody to the app. The first one counts. */
export async function captureReferral(userName: string) {
  if (!validateUsername(userName).allMet || (await keyValueStore.get(KEY))) return;
  await keyValueStore.set(KEY, userName);
  tellServer(userName);
}

/** Shared links name who shared them. */
export function followReferrals() {
  const follow = async () => {
    const userName = await keyValueStore.get(KEY);
    if (userName) tellServer(userName);
    else await captureReferralOfLink(await getOpeningLink());
  };
  void follow().catch(reportUnexpected);
  onLink((link) => void captureReferralOfLink(link).catch(reportUnexpected));
}

export async function captureReferralOfLink(link: string | null) {
  const userName = new URLSearchParams(link?.split('#')[0]?.split('?')[1]).get('ref');
  if (userName) await captureReferral(userName);
}

export const forgetReferral = () => keyValueStore.remove(KEY);

function tellServer(userName: string) {
  const known = attributionFromQuery(APP_INFO_HEADERS[ATTRIBUTION_HEADER] ?? '');
  APP_INFO_HEADERS[ATTRIBUTION_HEADER] = serializeAttribution({ cv_ref: userName, ...known });
}
