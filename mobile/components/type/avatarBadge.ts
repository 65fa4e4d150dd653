import { phrase } from '@corvanta/shared/src/localization/phrase';
export type AvatarBadge = 'verified';

export const AVATAR_BADGE_GOLD = '#FFBF00';

export const avatarBadgeColor = (_badge: AvatarBadge) => AVATAR_BADGE_GOLD;
export const avatarBadgeLabel = (_badge: AvatarBadge) => phrase('Verified account');
