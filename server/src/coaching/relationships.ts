import { randomUUID } from 'node:crypto';
import type { CoachingPerson, CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { programTimeOffDateKey } from '@corvanta/shared/src/training/programs/programTimeOff';
import { type Account, requireAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { textOrNull } from '../utils/textOrNull.ts';

export const relationshipsSchema = `
  CREATE TABLE IF NOT EXISTS coaches (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    slug TEXT NOT NULL UNIQUE,
    display_name TEXT
  ) STRICT;
  CREATE TABLE IF NOT EXISTS coaching_relationships (
    relationship_id TEXT PRIMARY KEY,
    coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    client_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    status TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    started_at INTEGER,
    conversation_id TEXT,
    -- Made up, to try coaching with.
    demo_key TEXT
  ) STRICT;
  CREATE INDEX IF NOT EXISTS coaching_relationships_by_coach ON coaching_relationships (coach_id, status);
  CREATE INDEX IF NOT EXISTS coaching_relationships_by_client ON coaching_relationships (client_id, status);
  CREATE UNIQUE INDEX IF NOT EXISTS coaching_has_one_coach ON coaching_relationships (client_id)
    WHERE status = 'ACTIVE';`;

export interface StoredRelationship {
  id: string;
  coachId: string;
  clientId: string;
  status: CoachingRelationship['status'];
  createdAt: number;
  startedAt: number | null;
  conversationId: string | null;
  demoKey: string | null;
}

export type StoredCoach = { userId: string; slug: string; displayName: string | null };

/** Who coaches whom, who was asked, and who has stopped. */
export const openRelationships = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const findCoach = database.prepare('SELECT * FROM coaches WHERE user_id = ?');
  const findBySlug = database.prepare('SELECT * FROM coaches WHERE slug = ?');
  const writeCoach = database.prepare(`INSERT INTO coaches VALUES (?, ?, ?)
    ON CONFLICT (user_id) DO UPDATE SET slug = excluded.slug, display_name = excluded.display_name`);
  const findOne = database.prepare('SELECT * FROM coaching_relationships WHERE relationship_id = ?');
  const insert = database.prepare(`
    INSERT INTO coaching_relationships (relationship_id, coach_id, client_id, status, created_at, demo_key)
    VALUES (?, ?, ?, 'PENDING', ?, ?)`);
  const setStatus = database.prepare(
    'UPDATE coaching_relationships SET status = ?, started_at = coalesce(?, started_at) WHERE relationship_id = ?',
  );
  const setConversation = database.prepare(
    'UPDATE coaching_relationships SET conversation_id = ? WHERE relationship_id = ?',
  );
  const ofCoach = database.prepare(
    'SELECT * FROM coaching_relationships WHERE coach_id = ? AND status = ? ORDER BY created_at DESC, rowid DESC',
  );
  const ofClient = database.prepare(
    'SELECT * FROM coaching_relationships WHERE client_id = ? AND status = ? ORDER BY created_at DESC, rowid DESC',
  );
  const findBegun = database.prepare(
    'SELECT 1 FROM coaching_relationships WHERE client_id = ? AND started_at IS NOT NULL LIMIT 1',
  );

  const countBetween = database.prepare(
    `SELECT count(*) FILTER (WHERE started_at IS NOT NULL) AS begun,
       count(*) FILTER (WHERE status IN ('ACTIVE', 'PENDING')) AS open
     FROM coaching_relationships WHERE coach_id = ? AND client_id = ?`,
  );

  const toCoach = (row: Record<string, unknown> | undefined): StoredCoach | undefined =>
    row && {
      userId: String(row.user_id),
      slug: String(row.slug),
      displayName: textOrNull(row.display_name),
    };
  const coachOf = (userId: string) => toCoach(findCoach.get(userId));

  const toPerson = (account: Account): CoachingPerson => {
    const { displayName, userName, profilePhoto } = toCreatorProfile(account);
    return {
      userId: account.userId,
      creatorProfileId: account.creatorProfileId,
      displayName: coachOf(account.userId)?.displayName || displayName?.trim() || userName || 'Somebody',
      userName: userName ?? null,
      photoUrl: profilePhoto?.fileUrl ?? null,
    };
  };

  const find = (id: string) => {
    const row = findOne.get(id);
    return row && toStored(row);
  };

  return {
    coachOf,
    findCoachBySlug: (slug: string) => toCoach(findBySlug.get(slug.toLowerCase())),
    saveCoach: (userId: string, slug: string, displayName: string | null) =>
      void writeCoach.run(userId, slug, displayName),

    toPerson,
    personOf: (userId: string) => toPerson(requireAccount(context, userId)),
    find,

    /** As both of them may see it. */
    toRecord: (one: StoredRelationship): CoachingRelationship => ({
      id: one.id,
      status: one.status,
      createdAt: new Date(one.createdAt).toISOString(),
      startedAt: one.startedAt ? new Date(one.startedAt).toISOString() : null,
      conversationId: one.conversationId,
      coach: toPerson(requireAccount(context, one.coachId)),
      client: toPerson(requireAccount(context, one.clientId)),
    }),

    /** For one of the two. To anybody else it isn't there. */
    requireOwn(userId: string, id: string): StoredRelationship {
      const one = find(id);
      if (!one || (one.coachId !== userId && one.clientId !== userId)) throw unknownRelationship();
      return one;
    },

    listOfCoach: (coachId: string, status: StoredRelationship['status']) =>
      ofCoach.all(coachId, status).map(toStored),
    listOfClient: (clientId: string, status: StoredRelationship['status']) =>
      ofClient.all(clientId, status).map(toStored),

    wasCoached: (clientId: string) => findBegun.get(clientId) !== undefined,

    /** They were coached by this coach, who hasn't asked them again since. */
    hasEnded(coachId: string, clientId: string) {
      const between = countBetween.get(coachId, clientId);
      return Number(between?.begun) > 0 && between?.open === 0;
    },

    /** Asking twice is asking once. */
    ask(coachId: string, clientId: string, demoKey: string | null = null): StoredRelationship {
      const known = ['ACTIVE', 'PENDING'] as const;
      const open = known
        .flatMap((status) => ofClient.all(clientId, status).map(toStored))
        .find((one) => one.coachId === coachId);
      if (open) return open;
      const id = randomUUID();
      insert.run(id, coachId, clientId, now(), demoKey);
      return requireStored(find(id));
    },

    settle(id: string, status: StoredRelationship['status']): StoredRelationship {
      setStatus.run(status, status === 'ACTIVE' ? now() : null, id);
      return requireStored(find(id));
    },

    keepConversation: (id: string, conversationId: string) => void setConversation.run(conversationId, id),

    /** The calendar day where somebody is. Until their phone has told where, it is Greenwich's. */
    dayOf(userId: string): string {
      const { timeZone } = requireAccount(context, userId).settings;
      return programTimeOffDateKey({ timeZone: timeZone ?? null }, new Date(now()));
    },
  };
});

export const unknownRelationship = () =>
  new Refusal(404, 'This coaching is not there.', 'unknown_relationship');

function requireStored(one: StoredRelationship | undefined): StoredRelationship {
  if (!one) throw unknownRelationship();
  return one;
}

const toStored = (row: Record<string, unknown>): StoredRelationship => ({
  id: String(row.relationship_id),
  coachId: String(row.coach_id),
  clientId: String(row.client_id),
  status: row.status as StoredRelationship['status'],
  createdAt: Number(row.created_at),
  startedAt: row.started_at === null ? null : Number(row.started_at),
  conversationId: textOrNull(row.conversation_id),
  demoKey: textOrNull(row.demo_key),
});
