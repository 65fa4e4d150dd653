import type { ContactMatch } from '@corvanta/shared/src/people/friendSuggestions';
import { expect, test } from 'vitest';
import { buildInviteUrl, inviteAppUrls } from './inviteLinks';
import { invitableContacts } from './syncAndMatchContacts';

const origin = 'https://site.example';

test.each([
  ['a/b c', true, 'https://site.example/invite/a%2Fb%20c'],
  ['  ', true, 'https://site.example'],
  [null, true, 'https://site.example'],
  ['mia', false, 'https://site.example/?ref=mia'],
])('the invitation "%s"', (code, hasPage, expected) => {
  expect(buildInviteUrl(code, origin, hasPage)).toBe(expected);
});

test('a messenger gets text and link as it takes them', () => {
  const open = (channel: string, platform = 'android') =>
    inviteAppUrls(channel, 'Come & train', origin, platform);
  const link = encodeURIComponent(origin);
  expect(open('messages')).toEqual([`sms:?body=Come%20%26%20train%0A%0A${link}`]);
  expect(open('messages', 'ios')?.[0]).toMatch(/^sms:&body=/);
  expect(open('messenger')).toEqual([`fb-messenger://share/?link=${link}`]);
  expect(open('telegram')?.[0]).toBe(`tg://msg_url?url=${link}&text=Come%20%26%20train`);
  expect(open('pigeon')).toBeUndefined();
});

test('only those are invited whom nobody was found for, by name', () => {
  const contact = (name: string, ...hashes: string[]) => ({ id: name, name, phones: [], hashes });
  const contacts = [
    contact('Zoe', 'z'),
    contact('Work', 'w', 'shared'),
    contact('Home', 'shared'),
    contact('', 'n'),
  ];
  const matches = [{ matchedHashes: ['shared'] } as ContactMatch];
  expect(invitableContacts({ contacts: [...contacts, contact('Ann', 'a')], matches })).toMatchObject([
    { name: 'Ann' },
    { name: 'Zoe' },
  ]);
});
