import type { Once } from '@corvanta/shared/src/api/client';
import { getCreatorProfile } from '@corvanta/shared/src/api/client/getCreatorProfile.generated';
import { updateCreatorProfile } from '@corvanta/shared/src/api/client/updateCreatorProfile.generated';
import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { sanitizeUsername } from '@corvanta/shared/src/account/userName';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useSWRConfig } from 'swr';
import { settleNewProfile } from '#/features/onboarding/draft/newProfile';
import type { AnswerOf } from '#/lib/api/apiQuery';
import { getCreatorProfileQueryKey } from '#/lib/api/hooks/useGetCreatorProfile.generated';
import { updateUserInfo } from '#/lib/session/currentUser';
import { sessionState } from '#/lib/session/sessionState';
import { buildProfileEditorPayload, type ProfileEditorValues } from './editorPayload';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** People stand in lists, squads and comments, too: any answer on screen may show the old name and picture. */
const isAnswer = (key: unknown) =>
  Array.isArray(key) && isRecord(key[0]) && typeof key[0]['url'] === 'string';

/** Saves somebody's own profile. Rejects when the server refuses, and everything that it took stays. */
export function useSaveProfile() {
  const { mutate } = useSWRConfig();

  return async (
    opened: PublicProfile,
    values: ProfileEditorValues,
    typedUserName: string,
    { once, unanswered = {} }: { once: Once; unanswered?: object | undefined },
  ) => {
    const { creatorProfileId } = opened;
    const known = sessionState.getSnapshot().authData?.userInfo;
    const userId = known?.userId ?? '';
    const userName = sanitizeUsername(typedUserName);
    if (userName && (userName !== opened.userName || 'userName' in unanswered)) {
      await updateCurrentUserInfo({ userName }, { once });
      await settleNewProfile(userId, 'userName');
      updateUserInfo({
        userName,
        ...(known?.creatorProfile && { creatorProfile: { ...known.creatorProfile, userName } }),
      });
    }
    const { data: stored } = await getCreatorProfile(creatorProfileId);
    const changes = buildProfileEditorPayload(opened, stored, values, unanswered);
    const { data } = await updateCreatorProfile(creatorProfileId, changes, { once });
    // What the first questions have left to be sent is older.
    if (changes.displayName) await settleNewProfile(userId, 'displayName');
    if (changes.profilePhoto) await settleNewProfile(userId, 'picture', 'avatarSeed');
    updateUserInfo({ creatorProfile: data });
    await mutate<AnswerOf<typeof getCreatorProfile>>(
      getCreatorProfileQueryKey(creatorProfileId),
      (shown) => shown && { ...shown, data: { ...shown.data, ...data } },
      { revalidate: false },
    );
    // Only the saving counts: without a connection these are read again later.
    void mutate(isAnswer).catch(reportUnexpected);
  };
}
