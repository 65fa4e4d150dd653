import { issueAccessToken } from '../account/accessToken.ts';
import { changeAccount, createAccount, findAccount } from '../account/accounts.ts';
import { NO_PASSWORD } from '../account/passwords.ts';
import type { RunningServer } from '../start.ts';

/** A confirmed account made without the way through sign-up, and the access token of its session. */
export function signedIn({ context }: RunningServer, userName: string, roles: string[] = []) {
  const email = `${userName}@example.com`;
  const userId = createAccount(context, {
    userName,
    email,
    phone: null,
    passwordHash: NO_PASSWORD,
    settings: {},
  });
  changeAccount(context, userId, { isConfirmed: true, roles });
  const account = findAccount(context, { column: 'user_id', value: userId });
  if (!account) throw new Error('The new account is gone.');
  return { ...account, ...issueAccessToken(context, account) };
}
