import type { FastifyInstance, FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { newId } from '../sync/answerOnce.ts';
import { withAddresses } from '../api/content/content.ts';
import { badInput, readOptionalText, readRecord } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { paramsOf } from '../api/paramsOf.ts';
import { serve } from '../api/route.ts';
import { bodyOf, readFlag, readIds, readLimit, type ReadMember, readTitle } from './chatInput.ts';
import { type Conversations, notAnAdmin } from './conversations.ts';

export function serveConversations(
  api: FastifyInstance,
  conversations: Conversations,
  readMember: ReadMember,
) {
  const { members, toConversation } = conversations;
  serve(api, 'getChatConversations', (request) => {
    const cursor = readOptionalText(readRecord(request.query), 'cursor');
    const page = conversations.list(authenticate(request).userId, readLimit(request, 50), cursor);
    return answer(withAddresses(page, request));
  });
  serve(api, 'startChatConversation', (request) => {
    const { userId } = authenticate(request);
    const body = bodyOf(request);
    const otherId = readOptionalText(body, 'userId');
    const member = otherId
      ? conversations.openDirect(userId, otherId)
      : conversations.makeGroup(userId, readTitle(body), readIds(body, 'memberIds'), newId(request));
    return answer(withAddresses(toConversation(member), request));
  });
  serve(api, 'openSquadChat', (request) => {
    const member = conversations.findChannel(paramsOf(request).squadId ?? '', authenticate(request).userId);
    if (!member) throw new Refusal(404, 'This squad is not there.', 'unknown_squad');
    members.change(member, { isOpened: true });
    return answer(withAddresses(toConversation(member), request));
  });
  serve(api, 'markChatRead', (request) => {
    const member = readMember(request);
    conversations.reach('read', member);
    return answer();
  });
  serve(api, 'muteChat', (request) => {
    members.change(readMember(request), { isMuted: readFlag(request, 'muted') });
    return answer();
  });
  serve(api, 'acceptChat', (request) => {
    conversations.accept(readMember(request));
    return answer();
  });
  serve(api, 'leaveChat', (request) => {
    conversations.leave(readMember(request));
    return answer();
  });
}

export function serveMembers(api: FastifyInstance, conversations: Conversations, readMember: ReadMember) {
  const { members, toConversation } = conversations;
  const readAdmin = (request: FastifyRequest) => {
    const member = readMember(request);
    if (!member.isAdmin || !conversations.isGroup(member.conversationId)) {
      throw notAnAdmin();
    }
    return member;
  };
  serve(api, 'updateChatConversation', (request) => {
    const admin = readAdmin(request);
    conversations.refuseBlockedIn(admin.conversationId, admin.userId);
    conversations.rename(admin, readTitle(bodyOf(request)));
    return answer(withAddresses(toConversation(admin), request));
  });
  serve(api, 'addChatMembers', (request) => {
    conversations.addMembers(readAdmin(request), readIds(bodyOf(request), 'userIds'));
    return answer();
  });
  serve(api, 'removeChatMember', (request) => {
    const admin = readAdmin(request);
    const { userId = '' } = paramsOf(request);
    if (userId === admin.userId) throw badInput('userId', 'is your own: leave the group instead');
    conversations.removeMember(admin, userId);
    return answer();
  });
  serve(api, 'setChatAdmin', (request) => {
    const { conversationId } = readAdmin(request);
    const member = members.find(conversationId, paramsOf(request).userId ?? '');
    if (!member) throw new Refusal(404, 'This person is not in the group.', 'unknown_member');
    const isAdmin = readFlag(request, 'admin');
    const isLast = !members
      .list(conversationId)
      .some((other) => other.isAdmin && other.userId !== member.userId);
    if (!isAdmin && isLast) throw new Refusal(409, 'A group needs an admin.', 'last_admin');
    members.change(member, { isAdmin });
    conversations.tellConversation(conversationId);
    return answer();
  });
}
