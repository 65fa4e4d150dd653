let openingLink: string | null = null;
const listeners = new Set<(url: string) => void>();

/** For tests: every address that was opened, in order. */
export const openedLinks: string[] = [];

export const openLink = async (url: string): Promise<void> => void openedLinks.push(url);

export const getOpeningLink = (): Promise<string | null> => Promise.resolve(openingLink);

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For tests: the link that the next start finds. */
export function startFromLink(url: string | null) {
  openingLink = url;
}

/** For tests: a link that arrives while the app runs. */
export function receiveLink(url: string) {
  for (const listener of listeners) listener(url);
}
