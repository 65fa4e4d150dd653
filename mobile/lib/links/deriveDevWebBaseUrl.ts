const PAGE_PORTS: Record<string, string> = { 5000: '3000', 8443: '' };

/** The address of the product's web pages in a development build: on the machine that serves its API. */
export function deriveDevWebBaseUrl(apiBaseUrl: string): string | null {
  try {
    const address = new URL(apiBaseUrl);
    const port = PAGE_PORTS[address.port] ?? address.port;
    return `${address.protocol}//${address.hostname}${port && `:${port}`}`;
  } catch {
    return null;
  }
}
