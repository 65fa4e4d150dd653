/*
 * Records a refusal on the device first, then opens the room's shared document to write it there.
 */
import type { ChallengeParticipant } from '../room/ChallengeRoom';
import { decline } from '../room/roomDocument';
import { markChallengeInviteHandled } from './challengeInviteAlert';
import { rememberDeclinedChallenge } from './challengeRooms';

const LONGEST_MS = 15_000;
const UNTIL_SENT_MS = 1000;

/** Says no, also to those who wait in the room. */
export async function declineChallenge(roomId: string, participant: ChallengeParticipant): Promise<void> {
  markChallengeInviteHandled(roomId);
  rememberDeclinedChallenge(roomId);
  const { openSharedDocument } = await import('#/lib/collab/openSharedDocument');
  const room = openSharedDocument({ kind: 'room', id: roomId });
  // Gives up if the room doesn't sync within 15 seconds.
  const giveUp = setTimeout(room.close, LONGEST_MS);
  room.onSynced(() => {
    decline(room.doc, participant);
    clearTimeout(giveUp);
    // Closing at once could cut off the change before it is sent.
    setTimeout(room.close, UNTIL_SENT_MS);
  });
}
