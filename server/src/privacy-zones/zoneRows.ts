import { randomUUID } from 'node:crypto';
import type { PrivacyZone } from '@corvanta/shared/src/routes/PrivacyZone';
import { openAccess } from '../access/access.ts';
import type { ServerContext } from '../context.ts';
import { type HiddenZone, toHiddenZone } from './toHiddenZone.ts';
import { oncePerServer } from '../oncePerServer.ts';

export const zonesSchema = `
  CREATE TABLE IF NOT EXISTS privacy_zones (
    privacy_zone_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    zone TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS privacy_zones_by_person ON privacy_zones (user_id);`;

/** The places around which a person's ways are nobody else's business. */
export const openZoneRows = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const access = openAccess(context);
  const list = database.prepare('SELECT zone FROM privacy_zones WHERE user_id = ? ORDER BY rowid');
  const listOfProfile = database.prepare(
    `SELECT zone FROM privacy_zones JOIN accounts USING (user_id) WHERE creator_profile_id = ?`,
  );
  const add = database.prepare('INSERT INTO privacy_zones VALUES (?, ?, ?)');
  const remove = database.prepare('DELETE FROM privacy_zones WHERE privacy_zone_id = ? AND user_id = ?');
  const toZone = (row: Record<string, unknown>) => JSON.parse(String(row.zone)) as PrivacyZone;

  return {
    list: (userId: string) => list.all(userId).map(toZone),

    /** What nobody else may see of this person's ways. */
    listHidden: (userId: string): HiddenZone[] => list.all(userId).map(toZone).map(toHiddenZone),

    /** What a caller may not see of this person's ways. People see all of their own. */
    listAgainst: (callerId: string, creatorProfileId: string): HiddenZone[] =>
      access.may(callerId, 'read', { subject: 'privacyZones', creatorProfileId })
        ? []
        : listOfProfile.all(creatorProfileId).map(toZone).map(toHiddenZone),

    add(userId: string, zone: Omit<PrivacyZone, 'privacyZoneId'>): PrivacyZone {
      const added = { privacyZoneId: randomUUID(), ...zone };
      add.run(added.privacyZoneId, userId, JSON.stringify(added));
      return added;
    },

    remove: (userId: string, privacyZoneId: string) => void remove.run(privacyZoneId, userId),
  };
});
