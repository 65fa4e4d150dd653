import { randomUUID } from 'node:crypto';
import type { OwnCreatorProfile, UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { ageOn } from '@corvanta/shared/src/account/birthDate';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { Refusal } from '../api/refusal.ts';
import { textOrNull } from '../utils/textOrNull.ts';
import { NO_PASSWORD } from './passwords.ts';
import { toPrivateId } from './secret.ts';

export const accountsSchema = `
  CREATE TABLE IF NOT EXISTS accounts (
    user_id TEXT PRIMARY KEY,
    creator_profile_id TEXT NOT NULL UNIQUE,
    user_name TEXT UNIQUE COLLATE NOCASE,
    email TEXT UNIQUE,
    phone TEXT UNIQUE,
    password_hash TEXT NOT NULL,
    is_confirmed INTEGER NOT NULL DEFAULT 0,
    roles TEXT NOT NULL DEFAULT '[]',
    settings TEXT NOT NULL DEFAULT '{}',
    created_at INTEGER NOT NULL
  ) STRICT;`;

export type Account = {
  userId: string;
  creatorProfileId: string;
  userName: string | null;
  email: string | null;
  phone: string | null;
  passwordHash: string;
  /** Whether a code has shown that the contact is this person's. */
  isConfirmed: boolean;
  roles: string[];
  settings: AccountSettings;
};

/** What the person may change of their own record, as it was sent. */
export type AccountSettings = Omit<
  UserInfo,
  'userId' | 'userName' | 'email' | 'phoneNumber' | 'emailConfirmed' | 'creatorProfileId' | 'roles'
>;

/** The role of those who were made up for one person, to try the app with. */
const MADE_UP = 'MadeUp';

/** Somebody whom only that one person meets: no contact is confirmed, so everybody else is told that nobody is there. */
export function makeUpPerson(context: ServerContext, settings: AccountSettings): string {
  const nobody = { userName: null, email: null, phone: null, passwordHash: NO_PASSWORD };
  const userId = createAccount(context, { ...nobody, settings });
  changeAccount(context, userId, { roles: [MADE_UP] });
  return userId;
}

export const isMadeUp = ({ roles }: Account) => roles.includes(MADE_UP);

/** One of the columns by which an account is found, and its value. */
export type AccountKey = {
  column: 'user_id' | 'creator_profile_id' | 'user_name' | 'email' | 'phone';
  value: string;
};

const openFinders = oncePerServer(({ database }: ServerContext) => {
  const by = (column: AccountKey['column']) => database.prepare(`SELECT * FROM accounts WHERE ${column} = ?`);
  return {
    user_id: by('user_id'),
    creator_profile_id: by('creator_profile_id'),
    user_name: by('user_name'),
    email: by('email'),
    phone: by('phone'),
  };
});

export function findAccount(context: ServerContext, { column, value }: AccountKey): Account | undefined {
  const row = openFinders(context)[column].get(value);
  return row && toAccount(row);
}

export function requireAccount(context: ServerContext, userId: string): Account {
  const account = findAccount(context, { column: 'user_id', value: userId });
  if (!account) throw new Refusal(404, 'There is no such account.');
  return account;
}

const TAKEN = {
  email: 'That email address already has an account. Try logging in instead.',
  phone: 'That phone number already has an account. Try logging in instead.',
  user_name: 'That handle is taken.',
};

/** Two accounts never share a contact or a handle. */
export function refuseTaken(context: ServerContext, key: AccountKey & { column: keyof typeof TAKEN }) {
  if (findAccount(context, key)) throw new Refusal(409, TAKEN[key.column], 'taken');
}

/**
 * Removes the handle from an unconfirmed account, so that a person who mistyped their address can sign up again with
 * the same handle.
 */
export function claimHandle(context: ServerContext, userName: string) {
  context.database
    .prepare('UPDATE accounts SET user_name = NULL WHERE user_name = ? AND is_confirmed = 0')
    .run(userName);
  refuseTaken(context, { column: 'user_name', value: userName });
}

export function createAccount(
  { database, now }: ServerContext,
  account: Pick<Account, 'userName' | 'email' | 'phone' | 'passwordHash' | 'settings'>,
): string {
  const userId = randomUUID();
  database
    .prepare(
      `INSERT INTO accounts (user_id, creator_profile_id, user_name, email, phone, password_hash, settings, created_at)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
    )
    .run(
      userId,
      randomUUID(),
      account.userName,
      account.email,
      account.phone,
      account.passwordHash,
      JSON.stringify(account.settings),
      now(),
    );
  return userId;
}

export function changeAccount({ database }: ServerContext, userId: string, changes: Partial<Account>) {
  const columns: Record<string, string | number | null | undefined> = {
    user_name: changes.userName,
    email: changes.email,
    phone: changes.phone,
    password_hash: changes.passwordHash,
    is_confirmed: changes.isConfirmed === undefined ? undefined : Number(changes.isConfirmed),
    roles: changes.roles && JSON.stringify(changes.roles),
    settings: changes.settings && JSON.stringify(changes.settings),
  };
  for (const [column, value] of Object.entries(columns)) {
    if (value !== undefined) {
      database.prepare(`UPDATE accounts SET ${column} = ? WHERE user_id = ?`).run(value, userId);
    }
  }
}

/** The person's own record, as the app reads it. */
export function toUserInfo(context: ServerContext, account: Account): UserInfo {
  const { userId, userName, email, phone, creatorProfileId, roles, settings, isConfirmed } = account;
  const { userPrivateMeta } = settings;
  const age = ageOn(userPrivateMeta?.birthDate, new Date(context.now()));
  return {
    ...settings,
    ...(age !== null && { userPrivateMeta: { ...userPrivateMeta, age } }),
    userId,
    privateId: toPrivateId(context, userId),
    userName,
    email,
    phoneNumber: phone,
    emailConfirmed: isConfirmed && email !== null,
    creatorProfileId,
    creatorProfile: toCreatorProfile(account),
    roles,
    featureFlags: settings.featureFlags ?? [],
  };
}

/** The public side of an account. */
export const toCreatorProfile = ({
  creatorProfileId,
  userName,
  roles,
  settings,
}: Account): OwnCreatorProfile => ({
  displayName: userName,
  ...settings.creatorProfile,
  creatorProfileId,
  userName,
  // A mark that people can't give themselves.
  creatorProfileType: roles.includes('Verified') ? 'verified' : 'basic',
});

const toAccount = (row: Record<string, unknown>): Account => ({
  userId: String(row.user_id),
  creatorProfileId: String(row.creator_profile_id),
  userName: textOrNull(row.user_name),
  email: textOrNull(row.email),
  phone: textOrNull(row.phone),
  passwordHash: String(row.password_hash),
  isConfirmed: row.is_confirmed === 1,
  roles: JSON.parse(String(row.roles)) as string[],
  settings: JSON.parse(String(row.settings)) as AccountSettings,
});
