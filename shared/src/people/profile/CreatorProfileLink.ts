import type { MediaAsset } from '../../media/MediaAsset.ts';

/** Something that somebody points to on their profile: another page, or one that they have written here. */
export interface CreatorProfileLink {
  /** A new link may bring its own, so that it is the same one when it is sent again. */
  creatorProfileLinkId?: string | undefined;
  title: string;
  subtitle?: string | undefined;
  /** A page of one's own gets its address from the server. */
  url: string;
  groupTitle?: string | undefined;
  linkType: 'external' | 'content';
  /** The document of a page of one's own, as JSON. */
  content?: string | undefined;
  /** A glyph's name or an emoji. */
  iconName?: string | undefined;
  accentColor?: string | undefined;
  promoCode?: string | undefined;
  thumbnail?: MediaAsset | undefined;
  removeThumbnail?: boolean | undefined;
  openMode?: 'inApp' | 'external' | undefined;
  layout?: 'standard' | 'featured' | undefined;
  displayOrder?: number | undefined;
  isActive?: boolean | undefined;
}

/** A page that somebody has written, as its readers get it. */
export interface ProfileContentPage extends Pick<
  CreatorProfileLink,
  'title' | 'subtitle' | 'content' | 'thumbnail'
> {
  creatorProfileId: string;
}
