export const PLATFORM_HEADER = 'X-App-Platform';
export const ATTRIBUTION_HEADER = 'X-App-Attribution';

/** The parameters that prove an attribution. The others only add details. */
const SIGNALS = ['utm_source', 'utm_campaign', 'gclid', 'cv_ref'];
const DETAILS = ['utm_medium', 'utm_content', 'utm_term'];
const LONGEST_VALUE = 200;

export type Attribution = Record<string, string>;

export function attributionFromQuery(query: string): Attribution {
  const attribution: Attribution = {};
  for (const [name, value] of new URLSearchParams(query)) {
    if (value && [...SIGNALS, ...DETAILS].includes(name)) attribution[name] = value.slice(0, LONGEST_VALUE);
  }
  return attribution;
}

export const hasAcquisitionSignal = (attribution: Attribution) => SIGNALS.some((name) => name in attribution);

/** Writes it as a query string, which only contains characters that a header may have. */
export const serializeAttribution = (attribution: Attribution) => new URLSearchParams(attribution).toString();
