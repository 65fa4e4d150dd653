import { openAccess } from '../access/access.ts';
import { authenticate } from '../account/authenticate.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { paramsOf } from '../api/paramsOf.ts';
import { type ReadMember } from './chatInput.ts';
import { chatSchema } from './chatSchema.ts';
import { type Conversations, openConversations } from './conversations.ts';
import { openLeaving } from './leaveForGood.ts';
import { serveContacts } from './serveContacts.ts';
import { serveConversations, serveMembers } from './serveConversations.ts';
import { serveMessages } from './serveMessages.ts';
import { serveReactions } from './serveReactions.ts';

/** Conversations between people: only their members read, write and hear them. */
export const chat: ServerModule = {
  schema: chatSchema,

  farewell: (context) => {
    const leaveForGood = openLeaving(context);
    return ({ userId }) => leaveForGood(userId);
  },

  routes: (api, context) => {
    const conversations = openConversations(context);
    const access = openAccess(context);

    const readMember: ReadMember = (request, conversationId = paramsOf(request).conversationId ?? '') => {
      const { userId } = authenticate(request);
      if (!access.may(userId, 'write', { subject: 'chats', userId, recordId: conversationId })) {
        throw new Refusal(404, 'This conversation is not there.', 'unknown_conversation');
      }
      return conversations.requireMember(conversationId, userId);
    };
    serveContacts(api, conversations);
    serveConversations(api, conversations, readMember);
    serveMembers(api, conversations, readMember);
    serveMessages(api, context, conversations, readMember);
    serveReactions(api, conversations, readMember);
    tellPresence(context, conversations);
    conversations.people.tellBlocksAgain();
  },
};

/** Tells those who write with somebody that they have come or gone. */
function tellPresence({ live, now }: ServerContext, conversations: Conversations) {
  live.onPresence((userId, online) => {
    for (const partnerId of conversations.members.listPartners(userId)) {
      if (!live.isConnected(partnerId) || !conversations.people.showsPresence(userId, partnerId)) continue;
      live.tell(partnerId, { type: 'presence.updated', userId, online, lastSeenAt: now() });
    }
  });
}
