/** Everybody sees "live". Whoever writes the news looks at "preview" first. */
export type WhatsNewChannel = 'live' | 'preview';

/** Where the news of a release lies on the content host. */
export const whatsNewObjectKey = (release: string, channel: WhatsNewChannel) =>
  `whats-new/${channel}/${release}.md`;

export const REVIEW_DECK_OBJECT_KEY = 'whats-new/reviews.md';
