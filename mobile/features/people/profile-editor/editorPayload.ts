import {
  type ProfileSection,
  type ProfileVisibilityFlags,
  setSectionVisible,
} from '@corvanta/shared/src/creator/profileSections';
import type { PublicProfile } from '@corvanta/shared/src/creator/PublicProfile';
import type { SocialAccount } from '@corvanta/shared/src/creator/socialAccounts';
import { changedFields, mergeChanges } from '@corvanta/shared/src/utils/mergeFields';

export interface ProfileEditorValues {
  displayName: string;
  bio: string;
  /** The sections that were switched. */
  visibility: Partial<ProfileVisibilityFlags>;
  /** Of newly sent pictures. */
  pendingPhotoAssetId: string | null;
  pendingBannerAssetId: string | null;
  /** Null when they were not changed. */
  socialMediaAccounts: readonly SocialAccount[] | null;
}

/**
 * What is sent when somebody saves their profile: nothing that they left alone. `opened` is the profile that they began
 * from, `stored` the one that another device may have made of it.
 */
export function buildProfileEditorPayload(
  opened: PublicProfile,
  stored: PublicProfile,
  values: ProfileEditorValues,
) {
  const { pendingPhotoAssetId, pendingBannerAssetId, socialMediaAccounts, visibility } = values;
  const { displayName, bio } = changedFields(toTexts(opened), toTexts(values));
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
    ...(socialMediaAccounts && {
      socialMediaAccounts: buildSocialAccountsPayload(
        mergeChanges(
          toNames(opened.socialMediaAccounts),
          toNames(stored.socialMediaAccounts),
          toNames(socialMediaAccounts),
        ),
      ),
    }),
  };
}

const toTexts = ({ displayName, bio }: Pick<PublicProfile, 'displayName' | 'bio'>) => ({
  displayName: displayName?.trim() ?? '',
  bio: bio?.trim() ?? '',
});

/** One name for each network. Accounts without a name are no accounts. */
const toNames = (accounts: readonly SocialAccount[] | null | undefined): Record<string, string> =>
  Object.fromEntries(
    (accounts ?? []).flatMap(({ socialMediaPlatformCode, socialMediaAccountUsername }) => {
      const name = socialMediaAccountUsername?.trim().replace(/^@/, '');
      return name ? [[socialMediaPlatformCode.toUpperCase(), name]] : [];
    }),
  );

const buildSocialAccountsPayload = (names: Record<string, string>): SocialAccount[] =>
  Object.entries(names).map(([socialMediaPlatformCode, socialMediaAccountUsername]) => ({
    socialMediaPlatformCode,
    socialMediaAccountUsername,
  }));
