export interface VideoLink {
  platform: 'YouTube' | 'TikTok' | 'Instagram';
  /** The video's standard address, however it was linked. */
  url: string;
}

const LINK =
  /(?:https?:\/\/)?(?:(?:www|m|music|vm|vt)\.)?(?:youtube\.com|youtu\.be|tiktok\.com|instagram\.com)\/[^\s<>"']+/i;

/** The first video link in a pasted text that can be imported. A link attached to a word doesn't count. */
export function detectVideoImportUrl(pasted: string): VideoLink | null {
  const text = pasted.trim();
  const found = LINK.exec(text);
  if (!found || (found.index > 0 && !/[\s([<{]/.test(text.charAt(found.index - 1)))) return null;
  const link = found[0].replace(/[),.;!?]+$/, '');
  const address = parseAddress(/^https?:\/\//i.test(link) ? link : `https://${link}`);
  return address && (readYouTube(address) ?? readTikTok(address) ?? readInstagram(address));
}

function parseAddress(link: string): URL | null {
  const address = URL.canParse(link) ? new URL(link) : null;
  // The parser leaves out a port that is the usual one.
  const hasPort = /^https?:\/\/[^/]*:\d*(?:\/|$)/i.test(link);
  return address && !address.username && !address.password && !hasPort ? address : null;
}

function readYouTube({ hostname, pathname, searchParams }: URL): VideoLink | null {
  let id: string | null | undefined;
  if (/^(?:www\.)?youtu\.be$/.test(hostname)) {
    id = pathname.replace(/^\/+|\/+$/g, '');
  } else if (/^(?:(?:www|m|music)\.)?youtube\.com$/.test(hostname)) {
    id = searchParams.get('v') ?? /^\/(?:shorts|embed|live|v)\/([\w-]{11})\/?$/.exec(pathname)?.[1];
  }
  if (!id || !/^[\w-]{11}$/.test(id)) return null;
  return { platform: 'YouTube', url: `https://www.youtube.com/watch?v=${id}` };
}

function readTikTok({ protocol, hostname, pathname }: URL): VideoLink | null {
  if (!/^(?:(?:www|m|vm|vt)\.)?tiktok\.com$/.test(hostname)) return null;
  const isShort = /^v[mt]\./.test(hostname) && /^\/[\w-]+\/?$/.test(pathname);
  const isVideo = isShort || /^\/(?:@[\w.]+\/video\/\d{10,25}|t\/[\w-]+)\/?$/.test(pathname);
  return isVideo ? { platform: 'TikTok', url: `${protocol}//${hostname}${pathname}` } : null;
}

function readInstagram({ hostname, pathname }: URL): VideoLink | null {
  if (!/^(?:(?:www|m)\.)?instagram\.com$/.test(hostname)) return null;
  const id = /^\/(?:p|reels?|tv)\/([\w-]{5,32})\/?$/.exec(pathname)?.[1];
  return id ? { platform: 'Instagram', url: `https://www.instagram.com/p/${id}/` } : null;
}
