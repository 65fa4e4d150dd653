import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { expect, test } from 'vitest';
import type { ChatConversation, ChatMessage } from '../store/ChatState';
import { CURRENT_USER_ID } from '../store/chatStore';
import { chatWith, conversation, message } from '../testing/madeUpChat';
import { shouldShowClaudeStarters } from './starterActions';
import {
  listWaiting,
  newestMessageIsClaudeReply,
  reconcileClaudeActivity,
  RECOVERY_AGE_MS,
  THINKING,
} from './waitingMessages';

const START = message('').createdAt;
const asked = (id: string, after = 0, changes: Partial<ChatMessage> = {}) =>
  message(id, { senderId: CURRENT_USER_ID, createdAt: START + after, ...changes });
const answer = (triggerId?: string, after = 0) =>
  message(`answer ${triggerId}`, {
    senderId: CLAUDE_USER_ID,
    createdAt: START + after,
    ...(triggerId && { claudeTriggerMessageId: triggerId }),
  });
const waiting = (...messages: ChatMessage[]) => listWaiting(messages).map(({ id }) => id);

test('messages wait until they, or later ones, are answered', () => {
  expect(waiting(asked('a'), asked('b', 5), asked('same', 5), asked('c', 4), answer('b', 9))).toEqual([
    'same',
  ]);
  // An answer to nothing in particular answers all that was said until then.
  expect(waiting(asked('a', 5), asked('b', 6), answer(undefined, 5))).toEqual(['b']);
});

test('what never reached anybody needs no answer', () => {
  const gone: Partial<ChatMessage>[] = [
    { status: 'failed' },
    { kind: 'system' },
    { deletedForEveryone: true },
    { deletedFor: [CURRENT_USER_ID] },
  ];
  expect(gone.flatMap((changes) => waiting(asked('a', 0, changes)))).toEqual([]);
  expect(waiting(asked('a', 0, { status: 'sending' }))).toEqual(['a']);
});

test('a conversation in which the assistant has said nothing is not answered', () => {
  expect(newestMessageIsClaudeReply([])).toBe(false);
  expect(newestMessageIsClaudeReply([asked('a')])).toBe(false);
  expect(newestMessageIsClaudeReply([asked('a'), answer('a')])).toBe(true);
});

const activity = (messages: ChatMessage[], age: number, changes: Partial<ChatConversation> = {}) => {
  const ziv = conversation('ziv', { isBot: true, ...changes });
  const state = chatWith({ conversations: { ziv }, messagesByConversation: { ziv: messages } });
  const { assistantStatus, assistantRecovery, assistantDraft } =
    reconcileClaudeActivity(state, 'ziv', START + age).conversations.ziv ?? {};
  return [assistantStatus, assistantRecovery ?? false, assistantDraft?.triggerMessageId];
};

test('the assistant thinks about what was asked just now, and an old question can be asked again', () => {
  expect(activity([asked('a')], RECOVERY_AGE_MS - 1)).toEqual([THINKING, false, undefined]);
  expect(activity([asked('a')], RECOVERY_AGE_MS)).toEqual([undefined, true, undefined]);
  const busy = { assistantStatus: 'Reading your diary' };
  expect(activity([asked('a')], RECOVERY_AGE_MS, busy)).toEqual([busy.assistantStatus, false, undefined]);
  expect(activity([asked('a'), answer('a')], 0, { ...busy, assistantRecovery: true })).toEqual([
    undefined,
    false,
    undefined,
  ]);
  expect(activity([asked('a')], 0, { isBot: false })).toEqual([undefined, false, undefined]);
});

test('an answer in preparation goes when its question has been answered', () => {
  const assistantDraft = { triggerMessageId: 'a' };
  const both = [asked('a'), asked('b', 5)];
  expect(activity(both, 5, { assistantDraft }).at(-1)).toBe('a');
  expect(activity([...both, answer('a', 6)], 6, { assistantDraft }).at(-1)).toBe(undefined);
  expect(activity([asked('b', 5)], 5, { assistantDraft }).at(-1)).toBe('a');
});

test('ways to begin show until the person has written', () => {
  expect(shouldShowClaudeStarters([answer()], CURRENT_USER_ID, true)).toBe(true);
  expect(shouldShowClaudeStarters([answer(), asked('a')], CURRENT_USER_ID, true)).toBe(false);
  expect(shouldShowClaudeStarters([], CURRENT_USER_ID, false)).toBe(false);
});
