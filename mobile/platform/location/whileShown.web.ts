/** A hidden page is told nothing. */
export const isFollowedOnlyWhileShown: boolean = true;
