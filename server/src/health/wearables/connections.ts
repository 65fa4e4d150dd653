import type { GarminFeatures } from '@corvanta/shared/src/health/GarminStatus';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const connectionsSchema = `
  CREATE TABLE IF NOT EXISTS garmin_connections (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    connected_at INTEGER NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS garmin_choices (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    choices TEXT NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS garmin_deletions (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    done_at INTEGER NOT NULL
  ) STRICT;`;

/** What a person allows. It outlives the connection, and ends when their data is deleted. */
interface Choices {
  /** Set at the service itself. */
  features: GarminFeatures;
  transferConsentAt: string | null;
  hasAiConsent: boolean;
  /** The last connection, in epoch milliseconds. What it brought stays. */
  ended?: { from: number; until: number };
}

const UNCHOSEN: Choices = {
  features: { workouts: true, courses: true },
  transferConsentAt: null,
  hasAiConsent: false,
};

/** How long the service takes to remove what it has sent. */
const DELETION_MS = 20_000;

/** Who lets us read their wearable. */
export const openConnections = oncePerServer(({ database, now }: ServerContext) => {
  const find = database.prepare('SELECT connected_at FROM garmin_connections WHERE user_id = ?');
  const put = database.prepare('INSERT OR REPLACE INTO garmin_connections VALUES (?, ?)');
  const remove = database.prepare('DELETE FROM garmin_connections WHERE user_id = ?');
  const findChoices = database.prepare('SELECT choices FROM garmin_choices WHERE user_id = ?');
  const putChoices = database.prepare('INSERT OR REPLACE INTO garmin_choices VALUES (?, ?)');
  const removeChoices = database.prepare('DELETE FROM garmin_choices WHERE user_id = ?');
  const findDeletion = database.prepare('SELECT done_at FROM garmin_deletions WHERE user_id = ?');
  const putDeletion = database.prepare('INSERT OR REPLACE INTO garmin_deletions VALUES (?, ?)');

  /** In epoch milliseconds. */
  const findConnectedAt = (userId: string): number | null => {
    const row = find.get(userId);
    return row ? Number(row.connected_at) : null;
  };
  const readChoices = (userId: string): Choices => {
    const row = findChoices.get(userId);
    return row ? (JSON.parse(String(row.choices)) as Choices) : UNCHOSEN;
  };
  const choose = (userId: string, changed: Partial<Choices>) =>
    void putChoices.run(userId, JSON.stringify({ ...readChoices(userId), ...changed }));

  return {
    readChoices,
    choose,
    connect: (userId: string, features = UNCHOSEN.features) => {
      put.run(userId, now());
      choose(userId, { features });
    },
    disconnect: (userId: string) => {
      const from = findConnectedAt(userId);
      if (from === null) return;
      choose(userId, { ended: { from, until: now() } });
      remove.run(userId);
    },
    findConnectedAt,
    /** The time from which there are figures. Null for who never had a watch, or has had everything deleted. */
    findMeasured: (userId: string) => {
      const from = findConnectedAt(userId);
      return from === null ? (readChoices(userId).ended ?? null) : { from, until: now() };
    },
    /** Somebody who was connected has choices, until they have everything deleted. */
    wasConnected: (userId: string) => findChoices.get(userId) !== undefined,
    beginDeletion: (userId: string) => {
      removeChoices.run(userId);
      putDeletion.run(userId, now() + DELETION_MS);
    },
    isDeleting: (userId: string) => Number(findDeletion.get(userId)?.done_at ?? 0) > now(),
  };
});
