import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { textOrNull } from '../utils/textOrNull.ts';

/**
 * Profiles that stand ready for somebody who doesn't use the app yet. Each is an account without a password until its
 * owner claims it with the code. From then on its old id leads to the owner's profile.
 */
export const preparedProfilesSchema = `
  CREATE TABLE IF NOT EXISTS prepared_profiles (
    creator_profile_id TEXT PRIMARY KEY,
    claim_code TEXT NOT NULL UNIQUE,
    user_name TEXT NOT NULL,
    claimed_by TEXT REFERENCES accounts ON DELETE CASCADE
  ) STRICT;`;

export interface PreparedProfile {
  creatorProfileId: string;
  userName: string;
  /** Null while it is free. */
  claimedBy: string | null;
}

export const openPreparedProfiles = oncePerServer(({ database }: ServerContext) => {
  const toProfile = (row: Record<string, unknown> | undefined): PreparedProfile | undefined =>
    row && {
      creatorProfileId: String(row.creator_profile_id),
      userName: String(row.user_name),
      claimedBy: textOrNull(row.claimed_by),
    };
  const byCode = database.prepare('SELECT * FROM prepared_profiles WHERE claim_code = ?');
  const byId = database.prepare('SELECT * FROM prepared_profiles WHERE creator_profile_id = ?');
  const add = database.prepare('INSERT OR IGNORE INTO prepared_profiles VALUES (?, ?, ?, NULL)');
  const give = database.prepare('UPDATE prepared_profiles SET claimed_by = ? WHERE creator_profile_id = ?');
  return {
    findByCode: (code: string) => toProfile(byCode.get(code)),
    find: (creatorProfileId: string) => toProfile(byId.get(creatorProfileId)),
    add: (creatorProfileId: string, code: string, userName: string) =>
      void add.run(creatorProfileId, code, userName),
    give: (creatorProfileId: string, userId: string) => void give.run(userId, creatorProfileId),
  };
});
