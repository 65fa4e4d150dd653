import type { DatabaseSync } from 'node:sqlite';
import type { FastifyInstance } from 'fastify';
import type { Follows } from './database/Change.ts';
import type { Live } from './sync/live/Live.ts';
import type { Moods } from './api/moods.ts';
import type { SpeechSettings } from './voice/SpeechSettings.ts';
import type { SyncedTables } from './sync/TableRules.ts';

/** What every part of the server works with. */
export type ServerContext = {
  database: DatabaseSync;
  /** The current time in epoch milliseconds. Tests can set it. */
  now: () => number;
  live: Live;
  /** Who listens to spoken words; nobody unless the server's settings say so. */
  speech: SpeechSettings | null;
  /** What Corvanta keeps of payments to coaches and gyms, in hundredths of a percent. */
  serviceFee: number;
  /** What all modules know of the tables that devices sync. */
  syncedTables: SyncedTables<ServerContext>;
  /** Whom `inTransaction` tells of changes. */
  followers: Follows[];
  /** What all modules do when somebody deletes their account. */
  farewells: Farewell[];
  /** What all modules bring up to date before a person's devices are answered. */
  beforeSync: ((userId: string) => void)[];
  /** The network's are no module's business; the assistant has its own. */
  moods: Moods;
};

export interface Leaver {
  userId: string;
  creatorProfileId: string;
}

export type Farewell = (leaver: Leaver) => void;

/** A part of the server: its tables, which it alone writes, and its routes below /api. */
export type ServerModule = {
  schema?: string;
  /** How the records are joined and checked that devices sync and this module owns. */
  syncedTables?: SyncedTables<ServerContext>;
  /** What this module does when people's records have changed, its own or those of others. */
  follows?: (context: ServerContext) => Follows;
  /** What this module brings up to date of a person's records before their devices are answered, in one transaction. */
  beforeSync?: (context: ServerContext) => (userId: string) => void;
  /**
   * What this module does before somebody's account is deleted, in the same transaction. Rows that refer to the account
   * go with it by themselves: here others keep what is theirs, too, and what names the person in another way is removed.
   */
  farewell?: (context: ServerContext) => Farewell;
  routes?: (api: FastifyInstance, context: ServerContext) => void;
};

declare module 'fastify' {
  interface FastifyInstance {
    /** For what knows only the request. */
    context: ServerContext;
  }
}
