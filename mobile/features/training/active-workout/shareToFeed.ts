import { keepSecureItem, peekSecureItem } from '#/lib/stores/secureItems';

const KEY = 'completed-workout-share-to-feed';

/** Whether the person's finished workouts show in the feed, as last chosen. */
export const getStoredShareToFeedSync = () => peekSecureItem(KEY) !== 'false';

export const setStoredShareToFeed = (isShared: boolean) => keepSecureItem(KEY, String(isShared));
