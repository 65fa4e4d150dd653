import {
  ATTRIBUTION_HEADER,
  attributionFromQuery,
  hasAcquisitionSignal,
  PLATFORM_HEADER,
  serializeAttribution,
} from '@corvanta/shared/src/account/attribution';
import { appBuild, appVersion, getInstallReferrer, platformName } from '#/platform/app-info/appInfo';
import { getOpeningLink, onLink } from '#/platform/links/links';

const CLIENT_CAPABILITIES_HEADER = 'X-Client-Capabilities';
/** What this version of the app can deal with, so that the server may offer it. */
export const CLIENT_CAPABILITIES = ['garmin'];

export const buildAppInfoHeaders = (app: {
  version: string;
  platform: string;
  build?: string | undefined;
}) => ({
  'X-App-Version': app.version,
  [PLATFORM_HEADER]: app.platform,
  [CLIENT_CAPABILITIES_HEADER]: CLIENT_CAPABILITIES.join(','),
  ...(app.build && { 'X-App-Build': app.build }),
});

/** Sent with every request. Headers added later are sent from then on. */
export const APP_INFO_HEADERS: Record<string, string> = buildAppInfoHeaders({
  version: appVersion,
  platform: platformName,
  build: appBuild,
});

/** Tells the server how this person found the app, once the store or a link has said so. */
export function followAttribution() {
  void applyInstallReferrerAttribution();
  getOpeningLink().then(applyDeepLinkAttribution, () => {});
  onLink(applyDeepLinkAttribution);
}

export async function applyInstallReferrerAttribution() {
  try {
    const attribution = serializeAttribution(attributionFromQuery(await getInstallReferrer()));
    if (attribution) APP_INFO_HEADERS[ATTRIBUTION_HEADER] = attribution;
  } catch {
    // Some devices have no store that tells.
  }
}

/** Only the first attribution counts, so a later link changes nothing. */
export function applyDeepLinkAttribution(link: string | null) {
  const query = link?.split('#')[0]?.split('?').slice(1).join('?');
  if (!query || APP_INFO_HEADERS[ATTRIBUTION_HEADER]) return;
  const attribution = attributionFromQuery(query);
  if (hasAcquisitionSignal(attribution))
    APP_INFO_HEADERS[ATTRIBUTION_HEADER] = serializeAttribution(attribution);
}
