import type { ServerContext } from '../context.ts';
import { textOrNull } from '../utils/textOrNull.ts';
import { openChatPeople } from './chatPeople.ts';
import { hiddenIn } from './hiddenIn.ts';
import { type Member, openMembers } from './members.ts';
import type { StoredMessage } from './messages.ts';

/** Finds who wrote messages that somebody reads, and has left since. */
export function openFormerMembers(context: ServerContext) {
  const [members, people] = [openMembers(context), openChatPeople(context)];
  const findSquad = context.database.prepare(
    'SELECT squad_id FROM chat_conversations WHERE conversation_id = ?',
  );
  return ({ conversationId, userId }: Member, found: readonly StoredMessage[]) => {
    const present = new Set(members.list(conversationId).map((one) => one.userId));
    const isHidden = hiddenIn(context, textOrNull(findSquad.get(conversationId)?.squad_id), userId);
    const writers = new Set(found.map(({ senderId }) => senderId));
    return [...writers].flatMap((id) => {
      const account = present.has(id) || isHidden(id) ? undefined : people.find(id);
      return account ? people.toUser(userId, account) : [];
    });
  };
}
