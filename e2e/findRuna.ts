import { issueAccessToken } from '../server/src/account/accessToken.ts';
import { findAccount } from '../server/src/account/accounts.ts';
import type { RunningServer } from '../server/src/start.ts';

/** The person who is signed in on the phone of a test, for what their other devices do meanwhile. */
export function findRuna({ context }: RunningServer) {
  const account = findAccount(context, { column: 'user_name', value: 'runa' });
  if (!account) throw new Error('Runa has no account.');
  return { ...account, ...issueAccessToken(context, account) };
}
