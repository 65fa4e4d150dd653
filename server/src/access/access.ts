import type { StatementSync } from 'node:sqlite';
import type { ServerContext } from '../context.ts';
import { ALL_APART, type Relation, relations } from './relations.table.ts';
import { type Right, rights, type Subject } from './rights.table.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** Whose record it is, by one of that person's two ids. */
type Owner = { userId: string } | { creatorProfileId: string };

export type Guarded = Owner & {
  subject: Subject;
  /** For relations to one record, such as those of a goal's members. */
  recordId?: string;
  /** To whom the record itself says that it is shown. Nobody when left out. */
  shownTo?: Relation | null;
};

const RIGHTS: Right[] = ['see', 'read', 'write'];

/** The one answer to who may do what with whose records. */
export const openAccess = oncePerServer(({ database }: ServerContext) => {
  const questions = new Map<Relation, StatementSync>();
  const findOwner = database.prepare('SELECT user_id FROM accounts WHERE creator_profile_id = ?');

  const listApart = database.prepare(
    // Joined crosswise, whoever has no block costs one look, and never all accounts.
    `SELECT user_id, creator_profile_id FROM (${ALL_APART}) CROSS JOIN accounts USING (user_id)`,
  );

  /** Whether somebody is this to a person, or to one of their records. */
  const is = (relation: Relation, callerId: string, ownerId: string, recordId = ''): boolean => {
    const question = questions.get(relation) ?? database.prepare(`SELECT ${relations[relation]} AS answer`);
    question.setAllowUnknownNamedParameters(true);
    questions.set(relation, question);
    return question.get({ caller: callerId, owner: ownerId, record: recordId })?.answer === 1;
  };

  return {
    is,

    /** Both ids of all whom somebody has blocked, and of those who have blocked them. */
    idsApart: (userId: string): ReadonlySet<string> =>
      new Set(listApart.all({ caller: userId }).flatMap((row) => Object.values(row).map(String))),

    /** Everybody who is this to a person. */
    list: (relation: Relation, ownerId: string, recordId = ''): string[] => {
      const sql = relations[relation].replaceAll(':caller', 'accounts.user_id');
      const people = database.prepare(`SELECT user_id FROM accounts WHERE is_confirmed AND ${sql}`);
      people.setAllowUnknownNamedParameters(true);
      return people.all({ owner: ownerId, record: recordId }).map((row) => String(row.user_id));
    },

    may: (callerId: string, right: Right, record: Guarded): boolean => {
      const ownerId =
        'userId' in record ? record.userId : String(findOwner.get(record.creatorProfileId)?.user_id);
      if (callerId !== ownerId && is('apart', callerId, ownerId)) return false;
      const granted = Object.entries(rights[record.subject]) as [Relation, Right][];
      return granted.some(
        ([relation, given]) =>
          RIGHTS.indexOf(given) >= RIGHTS.indexOf(right) &&
          (given !== 'see' || record.shownTo === relation) &&
          is(relation, callerId, ownerId, record.recordId),
      );
    },
  };
});
