/** The most telling name stands first: most browsers also claim to be Chrome or Safari. */
const BROWSERS = [
  ['Edg', 'Edge'],
  ['OPR', 'Opera'],
  ['SamsungBrowser', 'Samsung Internet'],
  ['Firefox', 'Firefox'],
  ['FxiOS', 'Firefox'],
  ['CriOS', 'Chrome'],
  ['Chrome', 'Chrome'],
  ['Safari', 'Safari'],
] as const;

/** A browser doesn't tell its device, so this is its own name. */
export const deviceModel: string | undefined = BROWSERS.find(([mark]) =>
  navigator.userAgent.includes(`${mark}/`),
)?.[1];

export const osVersion: string | undefined = undefined;
