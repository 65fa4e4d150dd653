import { openCoachingChat } from '@corvanta/shared/src/api/client/openCoachingChat.generated';
import type { CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Paired = Pick<CoachingRelationship, 'id' | 'conversationId'>;

/** Opens what the two write to each other. Rejects when there is none and none can be made. */
export async function openCoachingConversation(
  relationship: Paired,
  goToChat: (conversationId: string) => void,
): Promise<void> {
  const conversationId =
    relationship.conversationId || (await openCoachingChat(relationship.id)).data.conversationId;
  if (!conversationId) throw new Error('No conversation for this coaching relationship yet.');
  // The chat comes with the first conversation that somebody opens.
  void import('#/features/chat/store/loading').then(({ refreshConversations }) =>
    refreshConversations({ force: true }).catch(reportUnexpected),
  );
  goToChat(conversationId);
}
