import { expect, test } from 'vitest';
import type { ChatConversation, ChatMessage } from './ChatState';
import { CURRENT_USER_ID } from './chatStore';
import {
  conversationAvatar,
  conversationTitle,
  messagePreview,
  sortConversations,
  unreadTotal,
} from './selectors';
import { chatWith, conversation, message } from '../testing/madeUpChat';

const listed = (...all: ChatConversation[]) => Object.fromEntries(all.map((one) => [one.id, one]));

test('only what is new in the inbox counts', () => {
  const unreadCount = 5;
  const state = chatWith({
    blockedUserIds: ['eve'],
    conversations: listed(
      conversation('counts', { unreadCount }),
      conversation('muted', { unreadCount, muted: true }),
      conversation('archived', { unreadCount, archived: true }),
      conversation('request', { unreadCount, isRequest: true }),
      conversation('blocked', { unreadCount, memberIds: [CURRENT_USER_ID, 'eve'] }),
      conversation('group with her', { unreadCount: 2, kind: 'group', memberIds: [CURRENT_USER_ID, 'eve'] }),
    ),
  });
  expect(unreadTotal(state)).toBe(7);
});

test.each<[string, Partial<ChatMessage>]>([
  ['You: 📷 Photo', { senderId: CURRENT_USER_ID, kind: 'image' }],
  ['Noah left', { senderId: CURRENT_USER_ID, kind: 'system', systemText: 'Noah left' }],
  [
    'Somebody added Bea, Cleo and Somebody',
    { kind: 'system', news: { what: 'added', userIds: [], names: [null, 'Bea', 'Cleo', null] } },
  ],
  ['Sticker', { kind: 'sticker', stickerId: 'unheard of' }],
  ['🚫 This message was deleted', { senderId: CURRENT_USER_ID, deletedForEveryone: true }],
])('a message reads "%s"', (text, changes) => {
  expect(messagePreview(message('a', changes))).toBe(text);
});

test('the assistant stands first, then what is pinned, then the newest', () => {
  const all = [
    conversation('old', { lastActivityAt: 1 }),
    conversation('new', { lastActivityAt: 3 }),
    conversation('pinned', { lastActivityAt: 2, pinned: true }),
    conversation('assistant', { lastActivityAt: 0, isBot: true }),
  ];
  expect(all.toSorted(sortConversations).map(({ id }) => id)).toEqual(['assistant', 'pinned', 'new', 'old']);
});

test('a conversation has a name and a face, whatever is known of its people', () => {
  const memberIds = [CURRENT_USER_ID, 'a', 'b', 'c', 'd', 'e'];
  const group = conversation('group', { kind: 'group', memberIds });
  expect(conversationAvatar(chatWith({}), group)).toMatchObject({
    color: '#06B6D4',
    memberIds: ['a', 'b', 'c'],
  });
  expect(conversationTitle(chatWith({}), conversation('alone', { memberIds: [CURRENT_USER_ID] }))).toBe(
    'Conversation',
  );
});
