import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { ChallengeTarget } from '@corvanta/shared/src/games/pushups/ChallengeTarget';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';

/** Opens the room of somebody who has invited others to it. */
export const creatorChallengeRouteParams = (
  roomId: string,
  { squadId, conversationId, targetUserId }: ChallengeTarget,
  game?: ChallengeGame,
): RootStackParams['PushupChallenge'] => ({
  roomId,
  role: 'creator',
  ...(squadId && { sourceSquadId: squadId }),
  ...(conversationId && { sourceConversationId: conversationId }),
  ...(targetUserId && { sourceTargetUserId: targetUserId }),
  ...(game && { game }),
});
