import { expect, test, vi } from 'vitest';
import type { ChatMessage } from '../store/ChatState';
import { changeChat, chatStore, CURRENT_USER_ID } from '../store/chatStore';
import { setMessagePageInfo } from '../store/messagePages';
import { sayNewMessages } from './sayNewMessages';

const CHAT = 'c1';

const write = (id: string, about: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  conversationId: CHAT,
  senderId: 'ziv',
  kind: 'text',
  text: id,
  createdAt: 0,
  status: 'sent',
  ...about,
});
const show = (messages: ChatMessage[], refreshing = false) =>
  changeChat((state) =>
    setMessagePageInfo({ ...state, messagesByConversation: { [CHAT]: messages } }, CHAT, {
      refreshing,
      loadedAt: 1,
    }),
  );

test('says what others write while their chat is open, and only that', () => {
  changeChat((state) => ({
    ...state,
    users: { ziv: { displayName: 'Ziv' } as (typeof state.users)[string] },
  }));
  const said = vi.fn<(text: string) => void>();
  const seen = [write('Hello')];
  show(seen, true);
  const stop = sayNewMessages(CHAT, said);
  seen.push(write('While you were away'));
  show(seen);
  const own = write('How far did I run?', { senderId: CURRENT_USER_ID });
  show([...seen, own]);
  show([write('Last year'), ...seen, own, write('Ada joined', { kind: 'system' })]);
  expect(said).not.toHaveBeenCalled();

  const answers = [write('5 km'), write('Well done')];
  show([...seen, own, ...answers]);
  show([...seen, own, ...answers.map((answer) => ({ ...answer, status: 'read' as const }))]);
  expect(said.mock.calls).toEqual([['Ziv: 5 km\nZiv: Well done']]);
  stop();
  show([...seen, own, ...answers, write('Later')]);
  expect(said).toHaveBeenCalledOnce();
  expect(chatStore.getSnapshot().messagesByConversation[CHAT]).toHaveLength(6);
});
