import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const pulled = createListeners();

/** Runs when somebody reads the whole Squads tab anew: what stands above the posts, too. */
export const onFeedPulled = pulled.add;
export const announcePull = pulled.tell;
