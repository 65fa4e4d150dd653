import { openAccess } from '../../access/access.ts';
import { seesMember } from '../../access/seesMember.ts';
import { openChatPeople } from '../../chat/chatPeople.ts';
import { openMembers } from '../../chat/members.ts';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { Refusal } from '../../api/refusal.ts';
import { openSquads } from '../../people/squads/squadRows.ts';

/** Whom somebody may invite to a challenge: nobody hears of people whom they have blocked, or who have blocked them. */
export const openInvitees = oncePerServer((context: ServerContext) => {
  const access = openAccess(context);
  const people = openChatPeople(context);
  const members = openMembers(context);
  const squads = openSquads(context);
  const shared = context.database.prepare(`
    SELECT squad_id FROM chat_members AS own JOIN chat_members AS other USING (conversation_id)
    JOIN chat_conversations USING (conversation_id)
    WHERE own.user_id = ? AND other.user_id = ? AND own.is_accepted AND other.is_accepted`);
  const haveTalked = (userId: string, otherId: string) =>
    shared
      .all(userId, otherId)
      .some(({ squad_id: id }) => id === null || seesMember(context, userId, String(id), otherId));

  const reach = (userId: string, others: readonly string[]) =>
    others.filter(
      (id) =>
        id !== userId && people.find(id) && !people.hasBlocked(id, userId) && !people.hasBlocked(userId, id),
    );

  return {
    /** A friend, or somebody who has taken up a conversation. */
    one(userId: string, otherId: string) {
      if (!people.find(otherId)) throw new Refusal(404, 'This person is not there.', 'unknown_person');
      if (!access.is('friend', userId, otherId) && !haveTalked(userId, otherId)) {
        const reason = 'You can challenge friends, and people who have answered your messages.';
        throw new Refusal(403, reason, 'not_friends');
      }
      return reach(userId, [otherId]);
    },

    squad(userId: string, squadId: string) {
      if (!access.is('squadMember', userId, userId, squadId)) {
        throw new Refusal(404, 'This squad is not there.', 'unknown_squad');
      }
      return reach(userId, squads.listPresent(userId, squadId));
    },

    conversation(userId: string, conversationId: string) {
      const all = members.list(conversationId).filter(({ isAccepted }) => isAccepted);
      if (!all.some((member) => member.userId === userId)) {
        throw new Refusal(404, 'This conversation is not there.', 'unknown_conversation');
      }
      return reach(
        userId,
        all.map((member) => member.userId),
      );
    },
  };
});
