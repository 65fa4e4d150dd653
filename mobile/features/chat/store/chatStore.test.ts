import type {
  ChatConversationDto,
  ChatMessagePage,
  ChatSendResult,
} from '@corvanta/shared/src/chat/ChatRecords';
import { beforeEach, expect, test, vi } from 'vitest';
import { app, reopen, server, user } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';
import { openFollows } from '../../../../server/src/access/follows';
import { callApi } from '../../../../server/src/testing/callApi';
import { signedIn } from '../../../../server/src/testing/signedIn';

/** Mia has this device. Noah acts through the server. */
let noah: ReturnType<typeof signedIn>;
let conversationId: string;
let chat: Awaited<ReturnType<typeof openChat>>;

async function openChat() {
  const parts = await Promise.all([
    import('./chatStore'),
    import('./loading'),
    import('./sending'),
    import('./conversations'),
    import('./reactions'),
    import('./deleteForEveryone'),
    import('./selectors'),
    import('./live/realtimeSlot'),
    import('./outbox'),
    import('./live/realtimeEvents'),
  ]);
  const all = Object.assign({}, ...parts) as (typeof parts)[0] &
    (typeof parts)[1] &
    (typeof parts)[2] &
    (typeof parts)[3] &
    (typeof parts)[4] &
    (typeof parts)[5] &
    (typeof parts)[6] &
    (typeof parts)[7] &
    (typeof parts)[8];
  all.setMyGuid(user()?.userId ?? null);
  return all;
}

beforeEach(async () => {
  await signUpAs(app, server, 'mia');
  noah = signedIn(server, 'noah');
  openFollows(server.context).follow(user()?.userId ?? '', noah.userId);
  chat = await openChat();
  conversationId = await chat.startDirectConversation(noah.userId);
});

const asNoah = async <Data>(method: string, path: string, body?: unknown) =>
  (await callApi<Data>(server, method, `/chat${path}`, { accessToken: noah.accessToken, body })).data;

let count = 0;
const noahSends = (text: string) =>
  asNoah<ChatSendResult>('POST', `/conversations/${conversationId}/messages`, {
    kind: 'text',
    text,
    clientMessageId: `tmp_noah${(count += 1)}`,
  });
const noahReads = async () =>
  (await asNoah<ChatMessagePage>('GET', `/conversations/${conversationId}/messages`)).items.map(
    ({ text }) => text,
  );

const rows = () =>
  (chat.getChatState().messagesByConversation[conversationId] ?? []).map(({ text, status }) => [
    text,
    status,
  ]);
const unread = () => chat.getChatState().conversations[conversationId]?.unreadCount;

test('a message written without a connection outlives the app and arrives once, in its order', async () => {
  chat.ensureRealtimeSlot().connection.disconnect();
  server.moods.dropAnswers = true; // the server gets it, but nobody learns of that
  server.moods.only = '/messages';
  chat.sendText(conversationId, 'First');
  await vi.waitFor(() => expect(rows()).toEqual([['First', 'failed']]));
  server.moods.status = 503;
  chat.sendText(conversationId, 'Second');
  await vi.waitFor(() => expect(rows()[1]).toEqual(['Second', 'failed']));
  await chat.outbox.whenKept();

  await reopen();
  await app.started;
  server.moods = Object.assign(server.moods, { dropAnswers: false, status: 0 });
  chat = await openChat();
  await chat.restoreUnsent();
  await vi.waitFor(() => expect(rows().map(([, status]) => status)).toEqual(['sent', 'sent']));
  expect(await noahReads()).toEqual(['First', 'Second']);
  await vi.waitFor(() => expect(chat.outbox.getSnapshot().messages).toEqual([]));
});

test('what is written into a new chat stands there while the first answer is on its way', async () => {
  const lea = signedIn(server, 'lea');
  openFollows(server.context).follow(user()?.userId ?? '', lea.userId);
  chat.ensureRealtimeSlot().connection.disconnect();
  const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));
  const { fetch } = globalThis;
  const slowLine = vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const isSent = request?.method === 'POST';
    await pause(isSent ? 50 : 300); // the first message gets there before the first page is read
    const answer = await fetch(address, request);
    if (isSent) await pause(1000);
    return answer;
  });
  conversationId = await chat.startDirectConversation(lea.userId);
  for (const text of ['One', 'Two', 'Three']) chat.sendText(conversationId, text);
  await vi.waitFor(() => expect(rows()[0]).toEqual(['One', 'sent']));
  expect(rows().slice(1)).toEqual([
    ['Two', 'sending'],
    ['Three', 'sending'],
  ]);
  slowLine.mockRestore();
  const all = ['One', 'Two', 'Three'].map((text) => [text, 'sent']);
  await vi.waitFor(() => expect(rows()).toEqual(all), 5000);
});

test('what was given up is taken back from everybody, where the server had it already', async () => {
  chat.ensureRealtimeSlot().connection.disconnect();
  Object.assign(server.moods, { dropAnswers: true, only: '/messages' });
  chat.sendText(conversationId, 'Never mind');
  await vi.waitFor(() => expect(rows()).toEqual([['Never mind', 'failed']]));
  Object.assign(server.moods, { dropAnswers: false });
  expect(await noahReads()).toEqual(['Never mind']);
  const [failed] = chat.getChatState().messagesByConversation[conversationId] ?? [];
  chat.discardMessage(conversationId, failed?.id ?? '');
  await vi.waitFor(async () => expect(await noahReads()).not.toContain('Never mind'));
  await vi.waitFor(() => expect(chat.outbox.getSnapshot().discarded).toEqual([]));
});

test('a file that the server refuses waits for the person, who learns why, also after a new start', async () => {
  const sent = () => chat.getChatState().messagesByConversation[conversationId]?.[0];
  const refused = { status: 'failed', isWaiting: false, failure: expect.stringMatching(/\S/) };
  server.moods.only = '/media';
  server.moods.status = 413;
  chat.sendAudio(conversationId, 'data:audio/mp4;base64,AAAA', 1);
  await vi.waitFor(() => expect(sent()).toMatchObject(refused));
  await chat.outbox.whenKept();

  await reopen();
  await app.started;
  chat = await openChat();
  await chat.restoreUnsent();
  expect(sent()).toMatchObject(refused);
});

test('nothing of one person reaches the next', async () => {
  const release = chat.connectChatRealtime();
  await vi.waitFor(() => expect(server.context.live.isConnected(user()?.userId ?? '')).toBe(true));
  const mia = user()?.userId ?? '';
  server.moods.delay = 300;
  chat.sendText(conversationId, 'Late');
  const answer = chat.refreshConversations({ force: true });
  chat.setMyGuid(null);
  await answer;
  expect(chat.getChatState()).toMatchObject({ conversations: {}, messagesByConversation: {} });
  await vi.waitFor(() => expect(server.context.live.isConnected(mia)).toBe(false));
  release();
});

test('a new message counts once, whichever way it comes first', async () => {
  chat.connectChatRealtime();
  await vi.waitFor(() => expect(server.context.live.isConnected(user()?.userId ?? '')).toBe(true));
  await noahSends('One');
  await vi.waitFor(() => expect(unread()).toBe(1));
  const { message } = await noahSends('Two');
  await chat.refreshConversations({ force: true });
  await vi.waitFor(() => expect(rows()).toHaveLength(2));
  expect(unread()).toBe(2);
  await asNoah('DELETE', `/messages/${message.id}`);
  await vi.waitFor(() => expect(chat.findMessage(conversationId, message.id)?.deletedForEveryone).toBe(true));
  expect(unread()).toBe(2);
});

test('a deleted conversation stays away until something new happens in it', async () => {
  await noahSends('Old');
  await chat.refreshConversations({ force: true });
  const late = chat.refreshConversations({ force: true });
  const removed = chat.deleteConversation(conversationId);
  await Promise.all([late, removed]);
  expect(chat.getChatState().conversations[conversationId]).toBeUndefined();
  await noahSends('New');
  await chat.refreshConversations({ force: true });
  expect(unread()).toBe(1);
  await chat.refreshMessages(conversationId);
  expect(rows().map(([text]) => text)).toEqual(['New']);
});

test('what the server refuses is as it was, and the caller learns of it', async () => {
  chat.sendText(conversationId, 'Stays');
  await vi.waitFor(() => expect(rows()).toEqual([['Stays', 'sent']]));
  const [message] = chat.getChatState().messagesByConversation[conversationId] ?? [];
  const id = message?.id ?? '';
  server.moods.status = 403;
  await expect(chat.deleteForEveryone(conversationId, id)).rejects.toThrow();
  await expect(chat.deleteConversation(conversationId)).rejects.toThrow();
  chat.toggleReaction(conversationId, id, '👍');
  chat.addStickerOverlay(conversationId, id, { stickerId: 'fire', x: 0.5, y: 0.5 });
  expect(chat.findMessage(conversationId, id)?.stickerOverlays).toHaveLength(1);
  await vi.waitFor(() =>
    expect(chat.findMessage(conversationId, id)).toMatchObject({
      text: 'Stays',
      reactions: {},
      stickerOverlays: [],
    }),
  );
});

test('a reaction without a connection is sent later, and those of others stay', async () => {
  const { message } = await noahSends('Done');
  await chat.refreshMessages(conversationId);
  server.moods.status = 503;
  chat.toggleReaction(conversationId, message.id, '🔥');
  server.moods.status = 0;
  await asNoah('PUT', `/messages/${message.id}/reactions`, { emoji: '🔥', added: true });
  await chat.refreshMessages(conversationId, { force: true });
  expect(chat.findMessage(conversationId, message.id)?.reactions?.['🔥']).toHaveLength(2);
  chat.connectChatRealtime();
  await vi.waitFor(async () => {
    const { items } = await asNoah<ChatMessagePage>('GET', `/conversations/${conversationId}/messages`);
    expect(items[0]?.reactions?.['🔥']).toHaveLength(2);
  });
  expect(chat.outbox.getSnapshot().reactions).toEqual([]);
});

test('the list of conversations brings no gap into one that is loaded', async () => {
  await noahSends('1');
  await chat.refreshMessages(conversationId);
  await noahSends('2');
  await noahSends('3');
  await chat.refreshConversations({ force: true });
  await chat.refreshMessages(conversationId); // the last visit was a moment ago
  expect(rows().map(([text]) => text)).toEqual(['1', '2', '3']);
});

test('whoever has left a group is still named beside what they wrote', async () => {
  chat.ensureRealtimeSlot().connection.disconnect();
  const { accessToken, userId } = signedIn(server, 'lea');
  const asLea = (path: string, body?: unknown) =>
    callApi<{ id: string }>(server, 'POST', `/chat/conversations${path}`, { accessToken, body });
  const { id } = (await asLea('', { title: 'Legs', memberIds: [user()?.userId] })).data;
  await asLea(`/${id}/messages`, { kind: 'text', text: 'At seven?', clientMessageId: 'tmp_lea' });
  await asLea(`/${id}/leave`);
  await chat.refreshMessages(id);
  expect(chat.getUser(chat.getChatState(), userId).displayName).toBe('lea');
});

test('a group is made, gets an admin and is left', async () => {
  const id = await chat.startGroupConversation('Gym', [noah.userId], {});
  await chat.setGroupAdmin(id, noah.userId, true);
  expect(chat.getChatState().conversations[id]?.adminIds.toSorted()).toEqual([noah.userId, 'me'].toSorted());
  await chat.leaveGroup(id);
  const left = await asNoah<{ items: ChatConversationDto[] }>('GET', '/conversations');
  expect(left.items.find((one) => one.id === id)?.members).toHaveLength(1);
});
