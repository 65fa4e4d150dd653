import { expect, test } from 'vitest';
import { splitInviteEmails } from './inviteEmails';

test.each([
  ['<Ann@x.example>; <bo@x.example>;<ann@X.example>', ['Ann@x.example', 'bo@x.example']],
  ['Ann Lee <ann@x.example>,\n bo@x.example', ['ann@x.example', 'bo@x.example']],
  ['Write to "ann@x.example" (or bo@x.example).', ['ann@x.example', 'bo@x.example']],
  ['Ann Lee, Bo', []],
])('%s holds %j', (text, emails) => {
  expect(splitInviteEmails(text)).toEqual(emails);
});
