import type { FastifyInstance } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import { readOptionalText, readRecord } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { paramsOf } from '../api/paramsOf.ts';
import { serve } from '../api/route.ts';
import { readLimit } from './chatInput.ts';
import type { Conversations } from './conversations.ts';

/** Whom somebody can write to, and whom they don't want to hear from. */
export function serveContacts(api: FastifyInstance, { people }: Conversations) {
  serve(api, 'getChatContacts', (request) => {
    const query = readRecord(request.query);
    const offset = Number(readOptionalText(query, 'cursor') ?? 0) || 0;
    const search = readOptionalText(query, 'search') ?? '';
    const found = people.listContacts(authenticate(request).userId, search, readLimit(request, 30), offset);
    return answer(withAddresses(found, request));
  });
  serve(api, 'getChatContact', (request) => {
    const account = people.find(paramsOf(request).userId ?? '');
    if (!account) throw new Refusal(404, 'This person is not there.', 'unknown_person');
    return answer(withAddresses(people.toUser(authenticate(request).userId, account), request));
  });
  serve(api, 'getBlockedChatUsers', (request) => {
    const { userId } = authenticate(request);
    const blocked = people.listBlocked(userId).map((account) => people.toUser(userId, account));
    return answer(withAddresses(blocked, request));
  });
  serve(api, 'blockChatUser', (request) => {
    const { userId } = authenticate(request);
    const other = people.find(paramsOf(request).userId ?? '');
    if (!other || other.userId === userId)
      throw new Refusal(404, 'This person is not there.', 'unknown_person');
    people.block(userId, other.userId);
    return answer();
  });
  serve(api, 'unblockChatUser', (request) => {
    people.unblock(authenticate(request).userId, paramsOf(request).userId ?? '');
    return answer();
  });
}
