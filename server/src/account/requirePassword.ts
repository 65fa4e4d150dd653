import { readText } from '../input.ts';
import { Refusal } from '../refusal.ts';
import type { Account } from './accounts.ts';
import { isPassword, NO_PASSWORD } from './passwords.ts';

/** For what nobody may do who has only found somebody's phone unlocked. */
export async function requirePassword({ passwordHash }: Account, body: Record<string, unknown>) {
  if (passwordHash === NO_PASSWORD) {
    throw new Refusal(
      409,
      'This account has no password yet. Sign out, choose “Forgot password?” to set one, and come back.',
      'no_password',
    );
  }
  if (!(await isPassword(readText(body, 'password'), passwordHash))) {
    throw new Refusal(400, "Your password isn't right.", 'wrong_password');
  }
}
