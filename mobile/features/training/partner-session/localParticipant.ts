import { PLAYER_COLORS } from '@corvanta/shared/src/training/partner-session/players';
import type { Participant } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { sessionState } from '#/lib/session/sessionState';

/** How partners see the signed-in person. */
export function getLocalParticipant(): Participant | null {
  const user = sessionState.getSnapshot().authData?.userInfo;
  if (!user) return null;
  const { userId, userName, creatorProfile, userPrivateMeta } = user;
  return {
    id: userId,
    name: getCreatorDisplayName({ ...creatorProfile, userName: userName ?? null }, 'Athlete'),
    color: PLAYER_COLORS[0],
    avatarUri: creatorProfile?.profilePhoto?.fileUrl ?? null,
    gender: userPrivateMeta?.gender ?? null,
  };
}
