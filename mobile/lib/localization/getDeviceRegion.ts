import { regionFromLocale } from '@corvanta/shared/src/localization/regionFromLocale';

/** Many people in the United States have their phone in the Spanish of Mexico, but not its time. */
const TIMES_OF_THE_STATES =
  /^America\/(?:New_York|Detroit|Chicago|Denver|Boise|Phoenix|Los_Angeles|Anchorage|Juneau|Indiana\/|Kentucky\/|North_Dakota\/)|^Pacific\/Honolulu$/;

/** The region to which phone numbers without a country code belong, such as "MX", or null if it isn't known. */
export function getDeviceRegion(): string | null {
  const { locale, timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  return TIMES_OF_THE_STATES.test(timeZone) ? 'US' : regionFromLocale(locale);
}
