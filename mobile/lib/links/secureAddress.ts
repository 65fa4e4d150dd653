/** An address of the web that nobody on the way can read or change, or null for any other. */
export function secureAddress(url: string): URL | null {
  const address = URL.canParse(url) ? new URL(url) : null;
  return address?.protocol === 'https:' ? address : null;
}
