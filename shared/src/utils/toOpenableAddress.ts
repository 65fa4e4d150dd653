const OPENABLE = /^(https?:|mailto:|tel:|corvanta:)/i;

/** Other people write the documents: an address of any other kind could start something on the device. */
export function toOpenableAddress(href: unknown): string | null {
  if (typeof href !== 'string') return null;
  const address = href.trim();
  return OPENABLE.test(address) ? address : null;
}
