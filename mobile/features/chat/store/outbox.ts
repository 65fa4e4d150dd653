import type { ChatReactions } from '@corvanta/shared/src/chat/ChatRecords';
import { toggleReactionOf } from '@corvanta/shared/src/chat/toggleReactionOf';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import type { ChatMessage } from './ChatState';
import { CURRENT_USER_ID } from './chatStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What a person has written and the server doesn't have yet. It outlives the app, so nothing is lost. */
interface ChatOutbox {
  /** What stands in the composer, for each conversation. */
  drafts: Record<string, string>;
  messages: ChatMessage[];
  reactions: UnsentReaction[];
  /** Given up, though the server may have them. */
  discarded: Pick<ChatMessage, 'id' | 'conversationId'>[];
}

export interface UnsentReaction {
  conversationId: string;
  messageId: string;
  emoji: string;
  added: boolean;
}

const EMPTY: ChatOutbox = { drafts: {}, messages: [], reactions: [], discarded: [] };

export const outbox = createPersonalStore<ChatOutbox>(EMPTY, personalJson('cv-chat-outbox', readOutbox));

function readOutbox(stored: unknown): ChatOutbox {
  const { drafts, messages, reactions, discarded } = toRecord(stored);
  const isText = (value: unknown) => typeof value === 'string';
  return {
    drafts: Object.fromEntries(
      Object.entries(toRecord(drafts)).flatMap(([id, text]) => (isText(text) ? [[id, text]] : [])),
    ),
    messages: toList(messages).filter(
      ({ id, conversationId, kind, createdAt }) =>
        isText(id) && isText(conversationId) && isText(kind) && typeof createdAt === 'number',
    ) as unknown as ChatMessage[],
    reactions: toList(reactions).filter(
      ({ conversationId, messageId, emoji }) => isText(conversationId) && isText(messageId) && isText(emoji),
    ) as unknown as UnsentReaction[],
    discarded: toList(discarded).filter(
      ({ id, conversationId }) => isText(id) && isText(conversationId),
    ) as unknown as ChatOutbox['discarded'],
  };
}

const toList = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

const change = (work: (current: ChatOutbox) => ChatOutbox) => {
  // A full device can't keep it; the message is still sent while the app runs.
  outbox.update(work).catch(reportUnexpected);
};

export const setDraft = (conversationId: string, text: string) =>
  change((current) => {
    const { [conversationId]: _former, ...drafts } = current.drafts;
    return { ...current, drafts: text ? { ...drafts, [conversationId]: text } : drafts };
  });

export const keepUnsent = (message: ChatMessage) =>
  change((current) => ({
    ...current,
    messages: [...current.messages.filter(({ id }) => id !== message.id), message],
  }));

export const dropUnsent = (messageId: string) =>
  change((current) =>
    current.messages.some(({ id }) => id === messageId)
      ? { ...current, messages: current.messages.filter(({ id }) => id !== messageId) }
      : current,
  );

export const keepDiscarded = ({ id, conversationId }: ChatMessage) =>
  change((current) => ({ ...current, discarded: [...current.discarded, { id, conversationId }] }));

export const dropDiscarded = (messageId: string) =>
  change((current) => ({
    ...current,
    discarded: current.discarded.filter(({ id }) => id !== messageId),
  }));

const isSameReaction = (a: UnsentReaction, b: UnsentReaction) =>
  a.messageId === b.messageId && a.emoji === b.emoji;

export const keepUnsentReaction = (reaction: UnsentReaction) =>
  change((current) => ({
    ...current,
    reactions: [...current.reactions.filter((one) => !isSameReaction(one, reaction)), reaction],
  }));

/** Only the reaction that was sent: the person may have changed their mind meanwhile. */
export const dropUnsentReaction = (reaction: UnsentReaction) =>
  change((current) => ({
    ...current,
    reactions: current.reactions.filter(
      (one) => !(isSameReaction(one, reaction) && one.added === reaction.added),
    ),
  }));

/** For a conversation that the person has taken away. */
export const dropUnsentOf = (conversationId: string) =>
  change((current) => {
    const { [conversationId]: _draft, ...drafts } = current.drafts;
    return {
      ...current,
      drafts,
      messages: current.messages.filter((message) => message.conversationId !== conversationId),
      reactions: current.reactions.filter((reaction) => reaction.conversationId !== conversationId),
    };
  });

/** The server's reactions to a message, with the changes that it doesn't know yet. */
export const withUnsentReactions = (messageId: string, reactions: ChatReactions): ChatReactions =>
  outbox
    .getSnapshot()
    .reactions.filter((reaction) => reaction.messageId === messageId)
    .reduce(
      (current, { emoji, added }) => toggleReactionOf(current, emoji, CURRENT_USER_ID, added),
      reactions,
    );
