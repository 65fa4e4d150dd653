import type { DatabaseSync } from 'node:sqlite';
import type { Change, RecordKind } from './Change.ts';
import type { ServerContext } from '../context.ts';

/** Followers may change records that others follow. More rounds than this never end. */
const MOST_ROUNDS = 20;

type Told = Map<string, { userId: string; kind: RecordKind; changes: Map<string, Change> }>;

interface Transaction {
  told: Told;
  afterwards: (() => void)[];
}

const open = new WeakMap<DatabaseSync, Transaction>();

/**
 * Does synchronous work on the database whole or not at all, and tells those who follow what was changed. Within another
 * transaction it becomes a part of that one.
 */
export function inTransaction<Result>(context: ServerContext, work: () => Result): Result {
  const { database } = context;
  if (open.has(database)) return work();
  const transaction: Transaction = { told: new Map(), afterwards: [] };
  open.set(database, transaction);
  let result: Result;
  database.exec('SAVEPOINT work');
  try {
    result = work();
    tellFollowers(context, transaction);
    database.exec('RELEASE work');
  } catch (failure) {
    // A full disk has ended it already, and a second failure would hide the first.
    if (database.isTransaction) database.exec('ROLLBACK TO work; RELEASE work');
    throw failure;
  } finally {
    open.delete(database);
  }
  for (const act of transaction.afterwards) act();
  return result;
}

/** Call this in the transaction that changes a record. */
export function tellChange({ database }: ServerContext, kind: RecordKind, userId: string, change: Change) {
  const told = open.get(database)?.told;
  if (!told) throw new Error('A record is changed in a transaction: see inTransaction.');
  const key = `${kind} ${userId}`;
  const { changes } = told.get(key) ?? { changes: new Map<string, Change>() };
  const { before } = changes.get(change.id) ?? change;
  changes.set(change.id, { ...change, before });
  told.set(key, { userId, kind, changes });
}

/** For what can't be taken back, such as an event on a live connection: it waits until everything is stored. */
export function onceStored({ database }: ServerContext, act: () => void) {
  const transaction = open.get(database);
  if (transaction) transaction.afterwards.push(act);
  else act();
}

function tellFollowers({ followers }: ServerContext, transaction: Transaction) {
  for (let round = 0; transaction.told.size > 0; round += 1) {
    const told = [...transaction.told.values()];
    if (round === MOST_ROUNDS) {
      const kinds = told.map(({ kind }) => kind).join();
      throw new Error(`Followers change each other's records without end: ${kinds}`);
    }
    transaction.told = new Map();
    for (const { userId, kind, changes } of told) {
      for (const follows of followers) follows[kind]?.(userId, [...changes.values()]);
    }
  }
}
