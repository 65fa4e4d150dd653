/** A short name for a link without one: where it leads. */
export function deriveTitle(url: string): string {
  const [, host] = /^[a-z]+:\/\/(?:www\.)?([^/?#]+)/i.exec(url.trim()) ?? [];
  return host ?? url.replace(/^(mailto|tel):/i, '');
}
