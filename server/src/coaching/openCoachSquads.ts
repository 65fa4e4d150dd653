import type { ServerContext } from '../context.ts';
import { openSquads } from '../people/squads/squadRows.ts';
import type { StoredRelationship } from './relationships.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const coachSquadsSchema = `
  CREATE TABLE IF NOT EXISTS coach_squads (
    squad_id TEXT PRIMARY KEY REFERENCES squads ON DELETE CASCADE,
    coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    -- Phones used to make it. Now it is the squad's.
    request_id TEXT NOT NULL,
    auto_add_clients INTEGER NOT NULL,
    UNIQUE (coach_id, request_id)
  ) STRICT;`;

export interface StoredCoachSquad {
  squadId: string;
  autoAddClients: boolean;
}

/** The squads that coaches lead, and which clients belong to them. */
export const openCoachSquads = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const squads = openSquads(context);
  const put = database.prepare(
    `INSERT INTO coach_squads VALUES (?1, ?2, ?1, ?3)
     ON CONFLICT (squad_id) DO UPDATE SET auto_add_clients = excluded.auto_add_clients`,
  );
  // Coaches may have left one, as anybody may.
  const ofCoach = database.prepare(
    `SELECT coach_squads.* FROM coach_squads
     JOIN squad_members ON squad_members.squad_id = coach_squads.squad_id AND user_id = coach_id
     WHERE coach_id = ? ORDER BY coach_squads.rowid DESC`,
  );

  const list = (coachId: string) => ofCoach.all(coachId).map(toStored);
  const openSquad = (coachId: string, { squadId }: StoredCoachSquad) =>
    squads.require(coachId, squadId, 'read');

  return {
    list,
    openSquad,
    save: (coachId: string, { squadId, autoAddClients }: StoredCoachSquad) =>
      void put.run(squadId, coachId, Number(autoAddClients)),

    /** Those who were made up to try coaching with meet nobody real. */
    addClient({ coachId, clientId, demoKey }: StoredRelationship) {
      if (demoKey) return;
      for (const squad of list(coachId)) {
        if (squad.autoAddClients) squads.join(openSquad(coachId, squad), clientId);
      }
    },
    /** Also out of those that they were chosen for. */
    removeClient({ coachId, clientId }: StoredRelationship) {
      for (const squad of list(coachId)) squads.leave(openSquad(coachId, squad), clientId);
    },
  };
});

const toStored = (row: Record<string, unknown>): StoredCoachSquad => ({
  squadId: String(row.squad_id),
  autoAddClients: row.auto_add_clients === 1,
});
