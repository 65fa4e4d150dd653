import type { SocialAccount } from '@corvanta/shared/src/account/socialAccounts';
import type { IconName } from '#/components/type/Icon';

const GLYPHS: Readonly<Record<string, IconName>> = {
  INSTAGRAM: 'logo-instagram',
  TIKTOK: 'logo-tiktok',
  YOUTUBE: 'logo-youtube',
  TWITCH: 'logo-twitch',
  X: 'logo-x',
  TWITTER: 'logo-x',
  SNAPCHAT: 'logo-snapchat',
  FACEBOOK: 'logo-facebook',
  LINKEDIN: 'logo-linkedin',
  GITHUB: 'logo-github',
  PINTEREST: 'logo-pinterest',
};

/** The mark of a network, or a plain one where it has none. */
export const socialGlyph = ({ socialMediaPlatformCode }: SocialAccount) =>
  GLYPHS[socialMediaPlatformCode.toUpperCase()] ?? 'at-outline';
