import { createListeners } from '@corvanta/shared/src/utils/createListeners';

let openingLink: string | null = null;
const arrivals = createListeners<[url: string]>();

/** For tests: every address that was opened, in order. */
export const openedLinks: string[] = [];

export const openLink = async (url: string): Promise<void> => void openedLinks.push(url);

export const getOpeningLink = (): Promise<string | null> => Promise.resolve(openingLink);

export const onLink = arrivals.add;

/** For tests: the link that the next start finds. */
export function startFromLink(url: string | null) {
  openingLink = url;
}

/** For tests: a link that arrives while the app runs. */
export const receiveLink = (url: string) => void arrivals.tell(url);
