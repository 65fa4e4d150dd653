import { setClient } from '@corvanta/shared/src/api/client';
import { expect, test } from 'vitest';
import { isKindWanted, setChatNotificationPref } from './chatNotificationPrefs';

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
