/*
 * Sorts what a person pastes or attaches into one kind of import source and names links for
 * display. Attachments decide first, then a video link, then a text that is one web address as a
 * whole; the rest is plain text. Detection and labels share one host check, which needs a
 * parseable address.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { detectVideoImportUrl } from '../workout-import/detectVideoImportUrl.ts';

export type ImportSourceKind = 'youtube' | 'tiktok' | 'instagram' | 'x' | 'link' | 'text' | 'photo';

export const SOCIAL_IMPORT_SOURCES = ['youtube', 'tiktok', 'instagram', 'x'] as const;

/** How each kind is marked: an icon, and the colour that people know it by. */
export const IMPORT_SOURCE_MARKS = {
  youtube: { icon: 'logo-youtube', color: '#FF0033' },
  tiktok: { icon: 'logo-tiktok', color: null },
  instagram: { icon: 'logo-instagram', color: '#E4405F' },
  x: { icon: 'logo-x', color: null },
  link: { icon: 'link', color: null },
  text: { icon: 'document-text', color: null },
  photo: { icon: 'image', color: null },
} as const satisfies Record<ImportSourceKind, { icon: string; color: string | null }>;

const VIDEO_KINDS = { YouTube: 'youtube', TikTok: 'tiktok', Instagram: 'instagram' } as const;

/** What somebody brings along. Null while there is nothing. */
export function detectImportSource(pasted: string, hasAttachments: boolean): ImportSourceKind | null {
  if (hasAttachments) return 'photo';
  const text = pasted.trim();
  if (!text) return null;
  // Has to run before the whole-text check: a video link may stand among other words or lack its
  // protocol, as in "instagram.com/reel/abcdef", which would otherwise count as text.
  const video = detectVideoImportUrl(text);
  if (video) return VIDEO_KINDS[video.platform];
  const url = parseSingleImportUrl(text);
  if (!url) return 'text';
  return siteOf(url) ? 'x' : 'link';
}

/** The address, when the whole text is one. */
export function parseSingleImportUrl(pasted: string): string | null {
  const text = pasted.trim();
  // Inner whitespace means that there is more than an address. Without a protocol, "example.com"
  // does not parse and gives null too.
  if (!text || /\s/.test(text) || !URL.canParse(text)) return null;
  const { protocol, href } = new URL(text);
  return protocol === 'http:' || protocol === 'https:' ? href : null;
}

export function getImportUrlDetectedLabel(url: string): Phrase {
  const site = URL.canParse(url) && siteOf(url);
  if (!site) return phrase('Source link');
  return site === 'x.com' ? phrase('X link') : phrase('Twitter link');
}

const siteOf = (url: string) => {
  // Throws on an address that does not parse, so callers check that first.
  const host = new URL(url).hostname.toLowerCase();
  return ['x.com', 'twitter.com'].find((site) => host === site || host.endsWith(`.${site}`));
};
