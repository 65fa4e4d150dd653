import type { SyncedTable } from '@corvanta/shared/src/sync/protocol';

/**
 * What can be followed: the tables that devices sync, and what the server alone keeps. Accounts are told of when somebody
 * signs up, settings when somebody changes their own record, and follows to the person who is followed, under the id of
 * the follower. Blocks are told of to who blocks, under the id of the other one, and all of them again when the server
 * starts. A question is a message to the assistant, with the moment in which it was asked. Payments are told of to who
 * pays, and squads to who joins them.
 */
export type RecordKind =
  | SyncedTable
  | 'activities'
  | 'accounts'
  | 'settings'
  | 'follows'
  | 'blocks'
  | 'questions'
  | 'payments'
  | 'squadMembers'
  | 'privacyZones';

/** What a transaction has done to one record. */
export interface Change {
  id: string;
  /** The record as JSON text, as it was when the transaction began. Null when there was none. */
  before: string | null;
  /** Null when it is deleted. */
  after: string | null;
}

/**
 * By what it follows, what a module does when somebody's records have changed. It is told once for a transaction and
 * inside it, so that everything is there before an answer is read.
 */
export type Follows = Partial<Record<RecordKind, (userId: string, changes: readonly Change[]) => void>>;
