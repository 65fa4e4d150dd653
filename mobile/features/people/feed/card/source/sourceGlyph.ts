import type { IconName } from '#/components/type/Icon';

const SITES: [domain: RegExp, glyph: IconName][] = [
  [/(^|\.)(youtube\.com|youtu\.be)$/i, 'logo-youtube'],
  [/(^|\.)tiktok\.com$/i, 'logo-tiktok'],
  [/(^|\.)instagram\.com$/i, 'logo-instagram'],
];

/** The sign of the site that a workout came from. */
export const sourceGlyph = (host: string): IconName =>
  SITES.find(([domain]) => domain.test(host))?.[1] ?? 'link-outline';
