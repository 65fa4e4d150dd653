import { expect, test } from 'vitest';
import type { ChatMessage } from '../../store/ChatState';
import { CURRENT_USER_ID } from '../../store/chatStore';
import { chatWith, message } from '../../testing/madeUpChat';
import { buildReplyPreview, buildRows, createRowMemory } from './buildRows';
import { createChatScroll } from './createChatScroll';
import { foldNotices } from './foldNotices';

const at = (time: string) => ({ createdAt: new Date(`2026-03-10T${time}`).getTime() });
const build = (messages: ChatMessage[], isGroup = true) =>
  buildRows(chatWith({}), messages, isGroup, at('23:00').createdAt);

test('what one person wrote in a row stands together, under their name in a group', () => {
  const messages = [
    message('first', at('12:00')),
    message('4 minutes later', at('12:04')),
    message('6 minutes later', at('12:10')),
    message('joined', { ...at('12:10'), kind: 'system' }),
    message('after it', at('12:11')),
    message('mine', { ...at('12:12'), senderId: CURRENT_USER_ID }),
    message('left', { ...at('12:13'), senderId: CURRENT_USER_ID, kind: 'system' }),
  ];
  const namesIn = (isGroup: boolean) =>
    build(messages, isGroup).flatMap((row) => (row.type === 'msg' && row.showSenderName ? row.id : []));
  expect(namesIn(true)).toEqual(['first', '6 minutes later', 'after it']);
  expect(namesIn(false)).toEqual([]);
  const lastMine = build(messages).find((row) => row.type === 'msg' && row.isLastMine);
  expect(lastMine?.id).toBe('mine');
});

test('midnight parts what lies five minutes apart', () => {
  const before = message('before', { createdAt: new Date('2026-03-09T23:58').getTime() });
  const rows = build([before, message('after', at('00:03'))]);
  expect(rows.map((row) => (row.type === 'sep' ? row.label : row.id))).toEqual([
    'Yesterday',
    'before',
    'Today',
    'after',
  ]);
  expect(rows.at(-1)).toMatchObject({ startsCluster: true });
});

test('a row stays the same while its message is stored, and while nothing about it changes', () => {
  const remember = createRowMemory();
  const sending = message('tmp_1', { senderId: CURRENT_USER_ID, status: 'sending' });
  const before = remember(build([message('a'), sending]));
  const stored = { ...sending, id: 'stored', clientMessageId: 'tmp_1', status: 'sent' } as const;
  const after = remember(build([message('a'), stored]));
  expect(after.map(({ id }) => id)).toEqual(before.map(({ id }) => id));
  expect(after[0]).toBe(before[0]);
  expect(after[2]).not.toBe(before[2]);
});

test("nobody's message takes the place of another's", () => {
  const mine = message('mine', { senderId: CURRENT_USER_ID, clientMessageId: 'tmp_1' });
  const forged = message('forged', { senderId: 'eve', clientMessageId: 'tmp_1' });
  expect(new Set(build([mine, forged]).map(({ id }) => id)).size).toBe(3); // with the day
});

test('an answer names whom it answers, unless that message is not loaded', () => {
  const photo = message('photo', { senderId: CURRENT_USER_ID, kind: 'image' });
  const state = chatWith({ messagesByConversation: { chat: [photo] } });
  const reply = (replyToId: string) => buildReplyPreview(state, message('answer', { replyToId }));
  expect(reply('photo')).toEqual({ name: 'You', text: '📷 Photo' });
  expect(reply('old')).toBeNull();
});

test('a finger on the list calls off a planned jump to the newest message', () => {
  const scroll = createChatScroll();
  const planned = scroll.revision;
  scroll.beginDrag();
  scroll.finishDrag(true);
  expect([scroll.following, scroll.canFollow(planned)]).toEqual([true, false]);
  scroll.requestLatest();
  expect(scroll.canFollow(scroll.revision)).toBe(true);
});

test('of many who joined in a row the last two show, and all of them once that is asked for', () => {
  const join = (count: number) =>
    Array.from({ length: count }, (_, index) =>
      message(`${index + 1} joined`, { ...at('12:00'), kind: 'system' }),
    );
  const fold = (count: number, opened: string[] = []) =>
    foldNotices(build([...join(count), message('hello', at('12:01'))]), new Set(opened))
      .slice(1) // the day
      .map((row) => (row.type === 'sep' ? row.label : row.id));
  expect(fold(40)).toEqual(['38 more', '39 joined', '40 joined', 'hello']);
  expect(fold(40, ['more_40 joined'])).toHaveLength(41);
  expect(fold(3)).toEqual(['1 joined', '2 joined', '3 joined', 'hello']);
});
