import type { ServerContext } from '../context.ts';
import { type Member, openMembers } from './members.ts';
import { openMessages } from './messages.ts';

/** Does what may let the ticks of others turn, and tells whoever wrote those messages. */
export function openReceipts(context: ServerContext) {
  const members = openMembers(context);
  const messages = openMessages(context);
  return ({ conversationId, userId }: Member, since: number, work: () => void) => {
    const writers = messages.writersSince(conversationId, since, userId).map((senderId) => ({
      senderId,
      before: members.reachedByOthers(conversationId, senderId),
    }));
    work();
    for (const { senderId, before } of writers) {
      const after = members.reachedByOthers(conversationId, senderId);
      for (const status of ['delivered', 'read'] as const) {
        if (after[status] <= before[status]) continue;
        const upTo = messages.noteReached(conversationId, senderId, before[status], after[status]);
        if (upTo === null) continue;
        context.live.tell(senderId, { type: 'receipts.updated', conversationId, status, upTo });
      }
    }
  };
}
