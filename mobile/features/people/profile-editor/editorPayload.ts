import {
  encodeProfileVisibility,
  type ProfileVisibilityFlags,
} from '@corvanta/shared/src/creator/profileSections';
import type { SocialAccount } from '@corvanta/shared/src/creator/socialAccounts';

export interface ProfileEditorValues {
  displayName: string;
  bio: string;
  /** What the bio was before: only one that was there can be taken away. */
  savedBio: string;
  visibility: ProfileVisibilityFlags;
  /** Of newly sent pictures. */
  pendingPhotoAssetId: string | null;
  pendingBannerAssetId: string | null;
  /** Null when they were not changed. */
  socialMediaAccounts: readonly SocialAccount[] | null;
}

/** Accounts without a name are no accounts. */
const buildSocialAccountsPayload = (accounts: readonly SocialAccount[]) =>
  accounts.flatMap(({ socialMediaPlatformCode, socialMediaAccountUsername }) => {
    const name = socialMediaAccountUsername?.trim().replace(/^@/, '');
    return name ? { socialMediaPlatformCode, socialMediaAccountUsername: name } : [];
  });

/** What is sent when somebody saves their profile: nothing that they left alone. */
export function buildProfileEditorPayload(values: ProfileEditorValues) {
  const { pendingPhotoAssetId, pendingBannerAssetId, socialMediaAccounts, visibility } = values;
  const [displayName, bio] = [values.displayName.trim(), values.bio.trim()];
  return {
    ...(displayName && { displayName }),
    ...((bio || values.savedBio.trim()) && { bio }),
    profileVisibility: encodeProfileVisibility(visibility),
    ...(pendingPhotoAssetId && { profilePhoto: { mediaAssetId: pendingPhotoAssetId } }),
    ...(pendingBannerAssetId && { profileBanner: { mediaAssetId: pendingBannerAssetId } }),
    ...(socialMediaAccounts && { socialMediaAccounts: buildSocialAccountsPayload(socialMediaAccounts) }),
  };
}
