import { sendChallengeInvites } from '@corvanta/shared/src/api/client/sendChallengeInvites.generated';
import type { ChallengeTarget } from '@corvanta/shared/src/games/pushups/ChallengeTarget';
import { createUuidV4 } from '#/lib/ids/recordIds';

/** Whoever knows it may come in. */
const makeChallengeRoomId = () => `pushc_${createUuidV4().replaceAll('-', '')}`;

/** The room of an invitation whose answer was lost. The next attempt is the same one, so that nobody hears of it twice. */
let unsent: { target: string; roomId: string } | null = null;

/** Invites to a new room, and gives its id once the invitations are on their way. */
export async function sendPushupInvites({
  targetUserId,
  squadId,
  conversationId,
}: ChallengeTarget): Promise<string> {
  const target = JSON.stringify([targetUserId, squadId, conversationId]);
  if (unsent?.target !== target) unsent = { target, roomId: makeChallengeRoomId() };
  const { roomId } = unsent;
  await sendChallengeInvites({
    roomId,
    challengeType: 'PUSHUPS',
    targetUserId: targetUserId ?? null,
    squadId: squadId ?? null,
    conversationId: conversationId ?? null,
  });
  unsent = null;
  return roomId;
}
