import type { UserPost } from '@corvanta/shared/src/people/userPosts';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const written = createListeners<[post: UserPost]>();
const removed = createListeners<[feedItemId: string]>();

/** Feeds on screen show a new post before they have asked the server. */
export const onPostCreated = written.add;
export const announcePost = (post: UserPost) => void written.tell(post);

/** Runs when something leaves the feed at the person's wish. */
export const onFeedItemRemoved = removed.add;
export const announceRemoval = (feedItemId: string) => void removed.tell(feedItemId);
