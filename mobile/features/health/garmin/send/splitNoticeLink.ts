const ADDRESS = /https?:\/\/[^\s)]*[^\s).,;:]/u;

/** Cuts the first web address out of a text, so that it can be pressed. */
export function splitNoticeLink(notice: string): { before: string; url: string | null; after: string } {
  const found = ADDRESS.exec(notice);
  if (!found) return { before: notice, url: null, after: '' };
  const [url] = found;
  return { before: notice.slice(0, found.index), url, after: notice.slice(found.index + url.length) };
}
