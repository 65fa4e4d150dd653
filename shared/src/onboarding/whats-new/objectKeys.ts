/** Everybody sees "live". Whoever writes the news looks at "preview" first. */
export type WhatsNewChannel = 'live' | 'preview';

/** Where the news of a release lies on the content host. Those in another language than English have a folder of it. */
export const whatsNewObjectKey = (release: string, channel: WhatsNewChannel, language = '') =>
  `whats-new/${language && `${language}/`}${channel}/${release}.md`;

export const REVIEW_DECK_OBJECT_KEY = 'whats-new/reviews.md';
