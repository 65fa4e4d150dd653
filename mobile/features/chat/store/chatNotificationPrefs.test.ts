import { setClient } from '@corvanta/shared/src/api/client';
import { expect, test } from 'vitest';
import type { ChatConversation } from './ChatState';
import { isKindWanted, isMessageWanted, setChatNotificationPref } from './chatNotificationPrefs';

test('people hear nothing of the kinds of conversations that they switched off', async () => {
  const sent: unknown[] = [];
  setClient(async ({ data }) => {
    sent.push(data);
    return { data: {} };
  });
  const [talk, group, request] = [
    { kind: 'dm' },
    { kind: 'group' },
    { kind: 'dm', isRequest: true },
  ] as const;
  const all = [talk, group, request, undefined];
  expect(all.map(isKindWanted)).toEqual([true, true, true, true]);
  await setChatNotificationPref('groups', false);
  expect(all.map(isKindWanted)).toEqual([true, false, true, true]);
  await setChatNotificationPref('requests', false);
  expect(all.map(isKindWanted)).toEqual([true, false, false, true]);
  expect(sent).toEqual([{ chat: { groups: false } }, { chat: { requests: false } }]);
});

test.each<[Partial<ChatConversation>, string, boolean]>([
  [{}, 'Hi', true],
  [{ muted: true }, 'Hi Mia', false],
  [{ notifyLevel: 'NONE' }, 'Hi Mia', false],
  [{ notifyLevel: 'MENTIONS' }, 'Hi Leo', false],
  [{ notifyLevel: 'MENTIONS' }, 'Look, @mia', true],
])('of a conversation with %o people hear “%s”: %s', (conversation, text, isHeard) => {
  const me = { displayName: 'Mia', username: 'mia' };
  expect(isMessageWanted({ kind: 'dm', ...conversation } as ChatConversation, text, me)).toBe(isHeard);
});
