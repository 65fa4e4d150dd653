import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';

const isBlank = (text: string | undefined) => !text?.trim();

/** A link as it is handed back: texts without spaces around them, and none in place of blank ones. */
export const tidyLink = (link: CreatorProfileLink): CreatorProfileLink => ({
  ...link,
  title: link.title.trim(),
  url: link.url.trim(),
  groupTitle: link.groupTitle?.trim() ?? '',
  subtitle: link.subtitle?.trim() || undefined,
  promoCode: link.promoCode?.trim() || undefined,
});

/** Whether there is nothing in it that somebody typed or chose. */
export const isEmptyLink = ({
  title,
  subtitle,
  url,
  groupTitle,
  promoCode,
  accentColor,
  thumbnail,
}: CreatorProfileLink) =>
  [title, subtitle, url, groupTitle, promoCode].every(isBlank) && !accentColor && !thumbnail;
