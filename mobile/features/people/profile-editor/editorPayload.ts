import {
  type ProfileSection,
  type ProfileVisibilityFlags,
  setSectionVisible,
} from '@corvanta/shared/src/people/profile/profileSections';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import type { SocialAccount } from '@corvanta/shared/src/account/socialAccounts';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { changedFields, mergeChanges } from '@corvanta/shared/src/utils/mergeFields';

export interface ProfileEditorValues {
  displayName: string;
  bio: string;
  /** The sections that were switched. */
  visibility: Partial<ProfileVisibilityFlags>;
  /** Of newly sent pictures. */
  pendingPhotoAssetId: string | null;
  pendingBannerAssetId: string | null;
  socialMediaAccounts: readonly SocialAccount[];
}

/**
 * What is sent when somebody saves their profile: nothing that they left alone. `opened` is the profile that they began
 * from, `stored` the one that another device may have made of it. What was sent without an answer is sent again: the server
 * may have it, though the person has put it back.
 */
export function buildProfileEditorPayload(
  opened: PublicProfile,
  stored: PublicProfile,
  values: ProfileEditorValues,
  unanswered: object = {},
) {
  const { pendingPhotoAssetId, pendingBannerAssetId, socialMediaAccounts, visibility } = values;
  const { displayName, bio } = changedFields(toTexts(opened), toTexts(values), unanswered);
  const knownNames = toNames(('socialMediaAccounts' in unanswered ? stored : opened).socialMediaAccounts);
  const names = toNames(socialMediaAccounts);
  const switched = Object.entries(visibility) as [ProfileSection, boolean][];
  return {
    ...(displayName && { displayName }),
    ...(bio !== undefined && { bio }),
    ...(switched.length > 0 && {
      profileVisibility: switched.reduce<number | null | undefined>(
        (mask, [section, isShown]) => setSectionVisible(mask, section, isShown),
        stored.profileVisibility,
      ),
    }),
    ...(pendingPhotoAssetId && { profilePhoto: { mediaAssetId: pendingPhotoAssetId } }),
    ...(pendingBannerAssetId && { profileBanner: { mediaAssetId: pendingBannerAssetId } }),
    ...(!isAlike(knownNames, names) && {
      socialMediaAccounts: toAccounts(mergeChanges(knownNames, toNames(stored.socialMediaAccounts), names)),
    }),
  };
}

const toTexts = ({ displayName, bio }: Pick<PublicProfile, 'displayName' | 'bio'>) => ({
  displayName: displayName?.trim() ?? '',
  bio: bio?.trim() ?? '',
});

/** One name for each network. Accounts without a name are no accounts. */
export const toNames = (accounts: readonly SocialAccount[] | null | undefined): Record<string, string> =>
  Object.fromEntries(
    (accounts ?? []).flatMap(({ socialMediaPlatformCode, socialMediaAccountUsername }) => {
      const name = socialMediaAccountUsername?.trim().replace(/^@/, '');
      return name ? [[socialMediaPlatformCode.toUpperCase(), name]] : [];
    }),
  );

export const toAccounts = (names: Record<string, string>): SocialAccount[] =>
  Object.entries(names).map(([socialMediaPlatformCode, socialMediaAccountUsername]) => ({
    socialMediaPlatformCode,
    socialMediaAccountUsername,
  }));
