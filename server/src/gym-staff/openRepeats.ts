import type { ServerContext } from '../context.ts';
import { inTransaction } from '../inTransaction.ts';
import { oncePerServer } from '../oncePerServer.ts';

export const repeatsSchema = `
  CREATE TABLE IF NOT EXISTS gym_requests (
    org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
    request_id TEXT NOT NULL,
    answer TEXT NOT NULL,
    PRIMARY KEY (org_id, request_id)
  ) STRICT;`;

/** The answers that name a member. */
export const forgetAnswers = ({ database }: ServerContext, orgId: string, memberId: string) =>
  void database
    .prepare('DELETE FROM gym_requests WHERE org_id = ? AND instr(answer, ?) > 0')
    .run(orgId, memberId);

/** Does what a device asks for once: after a lost answer, the same request gets the first one again. */
export const openRepeats = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const findOne = database.prepare('SELECT answer FROM gym_requests WHERE org_id = ? AND request_id = ?');
  const insert = database.prepare('INSERT INTO gym_requests VALUES (?, ?, ?)');
  return <Answer>(orgId: string, requestId: string | undefined, work: () => Answer): Answer =>
    inTransaction(context, () => {
      const known = requestId && findOne.get(orgId, requestId);
      if (known) return JSON.parse(String(known.answer)) as Answer;
      const given = work();
      if (requestId) insert.run(orgId, requestId, JSON.stringify(given));
      return given;
    });
});
