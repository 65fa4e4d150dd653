import { getPoopLogFeedQueryParamsScopeEnum as scopes } from '@corvanta/shared/src/api/valueSets/getPoopLogFeedQueryParamsScopeEnum.generated';
import { poopLogVisibilityEnum } from '@corvanta/shared/src/api/valueSets/poopLogVisibilityEnum.generated';
import type { PoopCloseFriends, PoopImportResult } from '@corvanta/shared/src/drops/PoopLog';
import type { FastifyRequest } from 'fastify';
import { setImmediate } from 'node:timers/promises';
import { openAccess } from '../access/access.ts';
import type { Right } from '../access/rights.table.ts';
import { requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readChoice, readList, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openProfiles } from '../access/profiles.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';
import { readInThread } from '../utils/threads/inThread.ts';
import { dropsSchema, openDropRows, SHOWN_TO } from './dropRows.ts';
import { readDrop } from './readDrop.ts';
import type { SentDrop } from './readDropFile.ts';

const FILES = new URL('./dropFileThread.ts', import.meta.url);
const MOST_ROWS = 50_000;
const MOST_BYTES = 4_000_000;
/** Everybody else waits while rows are stored. */
const ROWS_AT_ONCE = 500;
const MOST_ERRORS = 100;

/** The log of the smallest room, and who may see it. */
export const drops: ServerModule = {
  schema: dropsSchema,

  follows: (context) => {
    const forget = context.database.prepare(
      'DELETE FROM close_friends WHERE (user_id, friend_id) IN ((:one, :other), (:other, :one))',
    );
    return {
      // Whoever becomes a friend again later isn't a close one by that.
      follows(one, changes) {
        for (const { id: other, after } of changes) if (after === null) forget.run({ one, other });
      },
    };
  },

  routes: (api, context) => {
    const rows = openDropRows(context);
    const access = openAccess(context);
    const { toPublicProfile } = openProfiles(context);
    const visibilities = Object.values(poopLogVisibilityEnum);

    const requireDrop = (request: FastifyRequest, right: Right) => {
      const { userId: callerId } = authenticate(request);
      const { poopLogId } = request.params as { poopLogId: string };
      const drop = rows.find(poopLogId);
      const isOpen =
        drop &&
        access.may(callerId, right, {
          subject: 'drops',
          userId: drop.userId,
          shownTo: SHOWN_TO[drop.visibility],
        });
      if (!isOpen) throw new Refusal(404, 'This drop is not there.', 'unknown_drop');
      return { callerId, poopLogId };
    };

    serve(api, 'getPoopLogFeed', (request) => {
      const { userId } = authenticate(request);
      const query = readRecord(request.query);
      const page = readPage({ pageSize: 100, ...query });
      const scope = readChoice({ scope: 'all', ...query }, 'scope', Object.values(scopes));
      const found = rows.list(userId, scope, page);
      return answerPage(withAddresses(found.drops, request), found.totalCount, page);
    });

    serve(api, 'createPoopLog', (request) => {
      const { userId } = authenticate(request);
      const { poopLogId } = rows.add(userId, readDrop(request.body, context.now()));
      return answer(rows.read(userId, poopLogId));
    });

    serve(api, 'updatePoopLog', (request) => {
      const { callerId, poopLogId } = requireDrop(request, 'write');
      rows.show(poopLogId, readChoice(readRecord(request.body), 'visibility', visibilities));
      return answer(rows.read(callerId, poopLogId));
    });

    serve(api, 'deletePoopLog', (request) => {
      const { poopLogId } = request.params as { poopLogId: string };
      // One that is already gone is what the caller wants.
      rows.remove(authenticate(request).userId, poopLogId);
      return answer();
    });

    serve(api, 'addPoopLogReaction', (request) => {
      const { callerId, poopLogId } = requireDrop(request, 'see');
      rows.react(poopLogId, callerId);
      return answer();
    });
    serve(api, 'removePoopLogReaction', (request) => {
      const { callerId, poopLogId } = requireDrop(request, 'see');
      rows.takeBack(poopLogId, callerId);
      return answer();
    });

    serve(api, 'getPoopCloseFriends', (request) => {
      const { userId } = authenticate(request);
      const friends = access.list('friend', userId).map((friendId) => ({
        creatorProfile: toPublicProfile(userId, requireAccount(context, friendId)),
        isCloseFriend: access.is('closeFriend', friendId, userId),
      }));
      return answer(withAddresses({ friends } satisfies PoopCloseFriends, request));
    });

    serve(api, 'setPoopCloseFriends', (request) => {
      const { userId } = authenticate(request);
      const chosen = readList(readRecord(request.body), 'creatorProfileIds').map((id) => {
        const person = requirePerson(context, userId, String(id));
        if (!access.is('friend', person.userId, userId)) {
          throw badInput('creatorProfileIds', 'names somebody who is no friend');
        }
        return person.userId;
      });
      inTransaction(context, () => {
        context.database.prepare('DELETE FROM close_friends WHERE user_id = ?').run(userId);
        const add = context.database.prepare('INSERT OR IGNORE INTO close_friends VALUES (?, ?)');
        for (const friendId of chosen) add.run(userId, friendId);
      });
      return answer();
    });

    serve(api, 'importPoopLogs', async (request) => {
      const { userId } = authenticate(request);
      const file = request.body instanceof FormData ? request.body.get('file') : null;
      if (!(file instanceof Blob)) throw badInput('file', 'is missing');
      if (file.size > MOST_BYTES) throw badInput('file', 'is too large');
      const sent = await readInThread<SentDrop[]>(userId, FILES, await file.text()).catch(() => {
        throw badInput('file', 'can’t be read');
      });
      if (sent.length > MOST_ROWS) throw badInput('file', 'has too many rows');
      const errors: NonNullable<PoopImportResult['errors']> = [];
      const counts = { imported: 0, duplicates: 0, failed: 0 };
      const store = ({ row, drop }: SentDrop) => {
        try {
          // Nobody has chosen to show these to anybody.
          const read = readDrop({ ...drop, visibility: 'PRIVATE' }, context.now());
          counts[rows.add(userId, read, { isImport: true }).isNew ? 'imported' : 'duplicates'] += 1;
        } catch (failure) {
          if (!(failure instanceof Refusal)) throw failure;
          counts.failed += 1;
          if (errors.length < MOST_ERRORS) errors.push({ row, reason: failure.message });
        }
      };
      for (let next = 0; next < sent.length; next += ROWS_AT_ONCE) {
        inTransaction(context, () => sent.slice(next, next + ROWS_AT_ONCE).forEach(store));
        await setImmediate();
      }
      return answer({ ...counts, errors } satisfies PoopImportResult);
    });
  },
};
