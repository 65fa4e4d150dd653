import { operations, type OperationName } from '@corvanta/shared/src/api/operations/operations';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { digestOf } from '../utils/digestOf.ts';
import { routeOf } from '../api/route.ts';

/** Nobody waits longer for an answer that got lost. */
const KEPT_MS = 24 * 60 * 60 * 1000;

/** What people were answered lately to things that are done once. */
export const keptAnswers: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS kept_answers (
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      tries TEXT NOT NULL,
      content TEXT NOT NULL,
      expected TEXT NOT NULL,
      answer TEXT NOT NULL,
      kept_at INTEGER NOT NULL,
      PRIMARY KEY (user_id, tries)
    ) STRICT;
    CREATE INDEX IF NOT EXISTS kept_answers_by_age ON kept_answers (kept_at);`,

  farewell:
    (context) =>
    ({ userId, creatorProfileId }) =>
      [userId, creatorProfileId].forEach((id) => forgetAnswers(context, id)),
};

/** Those that name somebody who is leaving. */
export const forgetAnswers = ({ database }: ServerContext, id: string) =>
  void database.prepare('DELETE FROM kept_answers WHERE instr(answer, ?) > 0').run(id);

/** Older phones say it in the body. */
const OLDER_NAMES = ['requestId', 'clientPostId', 'clientCommentId', 'importId'];

/** All tries of one thing have the same. */
function triesOf({ headers, body }: FastifyRequest): string | undefined {
  const older = isRecord(body) ? OLDER_NAMES.map((name) => body[name]) : [];
  return [headers['request-id'], ...older].find((id): id is string => typeof id === 'string' && id !== '');
}

const toKey = ({ method, url }: { method: string; url: string }) => `${method} ${url}`;

/** Which version of a record somebody changes, such as `expectedVersion`. */
const expectedIn = (body: unknown) =>
  Object.entries(toRecord(body)).filter(([name]) => name.startsWith('expected'));

/**
 * After a lost answer, the same request gets it again, and nothing is added or taken away a second time. It holds for
 * operations that are marked with `once`. What they answer is stored for a day, so none of them tells a password or a token.
 */
export function answerOnce(api: FastifyInstance) {
  const { database, now } = api.context;
  const find = database.prepare('SELECT * FROM kept_answers WHERE user_id = ? AND tries = ?');
  const keep = database.prepare('INSERT OR REPLACE INTO kept_answers VALUES (?, ?, ?, ?, ?, ?)');
  const forget = database.prepare('DELETE FROM kept_answers WHERE kept_at < ?');
  const names = Object.keys(operations) as OperationName[];
  const marked = new Set(names.filter((name) => operations[name].once).map((name) => toKey(routeOf(name))));
  const asked = new WeakMap<FastifyRequest, readonly string[]>();

  api.addHook('preHandler', async (request, reply) => {
    const { method, url, body, routeOptions } = request;
    const tries = triesOf(request);
    if (!tries || !marked.has(toKey({ method, url: routeOptions.url?.slice(api.prefix.length) ?? '' })))
      return;
    const key = [authenticate(request).userId, digestOf([tries, method, url].join())] as const;
    const content = digestOf(JSON.stringify(body) ?? '');
    asked.set(request, [...key, content, JSON.stringify(expectedIn(body))]);
    const last = find.get(...key);
    if (!last) return;
    // A change is made again: somebody else may have made another one since, and "Saved" would be untrue.
    if (method === 'PUT' || method === 'PATCH') followOwn(body, last);
    else if (last.content === content) await reply.send(JSON.parse(String(last.answer)));
  });
  api.addHook('preSerialization', async (request, reply, answered) => {
    const key = reply.statusCode < 400 && asked.get(request);
    if (key) {
      forget.run(now() - KEPT_MS);
      keep.run(...key, JSON.stringify(answered), now());
    }
    return answered;
  });
}

/** Whoever corrects a change whose answer got lost knows the record as it was before it. That is no conflict. */
function followOwn(body: unknown, last: Record<string, unknown>) {
  const stored = toRecord(toRecord(JSON.parse(String(last.answer))).data);
  const sent = toRecord(body);
  for (const [name, value] of JSON.parse(String(last.expected)) as [string, unknown][]) {
    const field = name.replace(/^expected(.)/, (_, first: string) => first.toLowerCase());
    if (sent[name] === value && field in stored) sent[name] = stored[field];
  }
}

const NAMESPACE = '5b0c7a52d1f64d0c9a3e2f81c46b7d90';

/**
 * The id of what a request adds, or of a part of it. A further try with other content has the same one, and takes the first
 * one's place.
 */
export function newId(request: FastifyRequest, ...part: (string | number)[]): string {
  const tries = triesOf(request);
  if (!tries) return randomUUID();
  return nameBasedUuid(NAMESPACE, [authenticate(request).userId, tries, request.url, ...part].join());
}
