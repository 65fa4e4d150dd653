import { setTimeout as sleep } from 'node:timers/promises';
import type { ChatMoment } from '@corvanta/shared/src/chat/ChatRecords';
import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { GARMIN_AI_NOTICE } from '@corvanta/shared/src/health/garminAiNotice';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { openConversations } from '../conversations.ts';
import type { StoredMessage } from '../messages.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { readPlates } from '../../food/foods/readPlates.ts';
import { inTransaction, onceStored } from '../../database/inTransaction.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import type { Answer } from './Answer.ts';
import { answerMessage } from './answerMessage.ts';
import { openAsker } from './Asker.ts';
import { openThreads } from './follow-ups/openThreads.ts';

/** The hosted assistant thinks for a while; people should see here what they will see there. */
const THINKING_MS = 900;

/** Answers what people write to "Ziv", by rules over their own records. It asks no language model. */
export const assistant: ServerModule = {
  schema: `
    -- What a message has asked back or left to go on with. It goes with the message.
    CREATE TABLE IF NOT EXISTS assistant_questions (
      message_id TEXT PRIMARY KEY REFERENCES chat_messages (message_id) ON DELETE CASCADE,
      question TEXT NOT NULL
    ) STRICT;`,

  follows: (context) => {
    let answerSoon: ReturnType<typeof openAnswering> | undefined;
    return {
      questions(userId, changes) {
        answerSoon ??= openAnswering(context);
        for (const { id, after } of changes) {
          const moment = JSON.parse(after ?? '{}') as ChatMoment;
          onceStored(context, () => void answerSoon?.(userId, id, moment));
        }
      },
    };
  },

  routes: (api, context) => {
    const conversations = openConversations(context);
    serve(api, 'clearAgenticChatConversation', (request) => {
      const { conversationId } = request.params as { conversationId: string };
      const member = conversations.members.find(conversationId, authenticate(request).userId);
      if (!member || !conversations.isAssistants(conversationId)) {
        throw new Refusal(404, 'This conversation is not there.', 'unknown_conversation');
      }
      inTransaction(context, () => conversations.clear(member));
      return answer();
    });
  },
};

function openAnswering(context: ServerContext) {
  const { database, moods } = context;
  const conversations = openConversations(context);
  const { messages } = conversations;
  const assets = openMediaAssets(context);
  const running = new Set<string>();
  const threads = openThreads(context);

  /** A message that still waits: it may have been answered or deleted meanwhile. */
  const findWaiting = (messageId: string): StoredMessage | undefined => {
    const message = messages.find(messageId);
    return message && !message.isDeleted && !messages.findAnswer(message) ? message : undefined;
  };

  const readPhoto = async ({ kind, body, senderId }: StoredMessage) => {
    const id = kind === 'image' ? body.imageMedia?.mediaAssetId : undefined;
    return id ? readPlates(senderId, [assets.read(id).bytes]) : null;
  };

  /** All that an answer changes is stored with it, or nothing. */
  const store = ({ id, conversationId }: StoredMessage, answer: Answer) => {
    const { text, cards, answerCard } = answer;
    const reply = messages.write(conversationId, CLAUDE_USER_ID, 'text', {
      text,
      cards: cards?.map((card) => ({ ...card })),
      answerCard,
      claudeTriggerMessageId: id,
    });
    threads.keep(reply, answer);
    if (moods.assistant?.does !== 'answer in silence') conversations.tellMessage(reply, true);
  };

  const tryToAnswer = async (userId: string, messageId: string, moment: ChatMoment) => {
    const waiting = findWaiting(messageId);
    const photo = waiting ? await readPhoto(waiting) : null;
    inTransaction(context, () => {
      const message = findWaiting(messageId);
      if (!message) return;
      const { asked, open } = threads.read(message.conversationId);
      const asker = openAsker(context, userId, moment);
      const found = answerMessage(asker, message, asked, photo, open);
      const notice = asker.usesGarminData() ? ` ${GARMIN_AI_NOTICE}` : '';
      store(message, { ...found, text: `${found.text}${notice}` });
    });
  };

  return async (userId: string, messageId: string, moment: ChatMoment) => {
    if (running.has(messageId)) return;
    running.add(messageId);
    try {
      await sleep(moods.assistant?.delay ?? THINKING_MS, undefined, { ref: false });
      if (!database.isOpen || moods.assistant?.does === 'nothing') return;
      await tryToAnswer(userId, messageId, moment);
    } catch (failure) {
      console.error('[Assistant]', failure);
      const message = database.isOpen && findWaiting(messageId);
      if (message)
        store(message, {
          text: openAsker(context, userId, moment).t(
            'That was too much for me. Please say it in another way.',
          ),
        });
    } finally {
      running.delete(messageId);
    }
  };
}
