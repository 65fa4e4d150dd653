/** Of the public catalogue. */
export const PUBLISHED = 'PUBLISHED';
