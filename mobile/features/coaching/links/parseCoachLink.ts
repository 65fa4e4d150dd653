import { decodeSegment } from '#/lib/links/decodeSegment';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { pageOrigin } from '#/platform/app-info/appInfo';

export interface CoachLink {
  /** The coach's public handle. */
  slug: string;
  /** Names a mailed invitation. */
  token?: string;
}

const hostOf = (address: string) => /^[a-z]+:\/\/([^/:]+)/i.exec(address)?.[1]?.toLowerCase() ?? '';

/** The public site, and the page that a browser runs the app on. */
const HOSTS = [SITE_ORIGIN, pageOrigin ?? ''].map(hostOf).filter(Boolean);

export function parseCoachLink(link: string | null | undefined): CoachLink | null {
  const [, scheme = '', path = '', query = ''] =
    /^([a-z][a-z\d+.-]*):\/\/([^?#\s]*)(?:\?([^#\s]*))?/i.exec((link ?? '').trim()) ?? [];
  const segments = path.split('/').filter(Boolean);
  if (/^https?$/i.test(scheme)) {
    const host = segments.shift()?.toLowerCase().replace(/:\d+$/, '') ?? '';
    if (!HOSTS.some((known) => host === known || host === `www.${known}`)) return null;
  } else if (scheme.toLowerCase() !== 'corvanta') return null;

  const [first, encoded, ...more] = segments;
  const slug = decodeSegment(encoded ?? '')?.toLowerCase() ?? '';
  if (first?.toLowerCase() !== 'c' || more.length > 0 || !/^[a-z0-9-]{1,80}$/.test(slug)) return null;
  const token = readToken(query);
  return { slug, ...(token && { token }) };
}

/** A link with a damaged token is still the coach's. */
function readToken(query: string): string | undefined {
  const parameter = query.split('&').find((one) => one.split('=')[0] === 'i') ?? '';
  const token = decodeSegment(parameter.slice(2)) ?? '';
  return /^[\w-]{1,64}$/.test(token) ? token : undefined;
}
