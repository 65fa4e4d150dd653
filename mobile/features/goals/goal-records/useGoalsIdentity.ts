import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { EMPTY_GUID } from '@corvanta/shared/src/goals/getGoalPermissions';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';

/** Under which id a person's goals are kept. */
export const resolveGoalsCreatorProfileId = (userInfo: UserInfo | null | undefined): string =>
  userInfo?.creatorProfileId?.trim() || userInfo?.creatorProfile?.creatorProfileId?.trim() || EMPTY_GUID;

/** Whose goals are on show. The same object until one of the values changes. */
export function useGoalsIdentity() {
  const userInfo = useAuth().authData?.userInfo;
  const creatorProfileId = resolveGoalsCreatorProfileId(userInfo);
  const username = userInfo?.userName ?? null;
  const displayName = userInfo?.creatorProfile?.displayName ?? username;
  const profilePhotoUrl = userInfo?.creatorProfile?.profilePhoto?.fileUrl ?? null;
  return useMemo(
    () => ({ creatorProfileId, username, displayName, profilePhotoUrl }),
    [creatorProfileId, displayName, profilePhotoUrl, username],
  );
}
