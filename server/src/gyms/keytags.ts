import { gymKeytagFormatEnum as formats } from '@corvanta/shared/src/api/valueSets/gymKeytagFormatEnum.generated';
import type { StoredKeytag } from '@corvanta/shared/src/gyms/MemberGym';
import { toTagKey } from '@corvanta/shared/src/gyms/toTagKey';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readChoice, readRecord, readText } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';

const LONGEST_NAME = 60;
const LONGEST_DATA = 1000;
const MOST_TAGS = 100;

/** The tags that people keep in the app. Those of gyms that use Corvanta come with the gyms. */
export const keytags: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS keytags (
      keytag_id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      tag_key TEXT NOT NULL,
      tag TEXT NOT NULL,
      UNIQUE (user_id, tag_key)
    ) STRICT;`,

  routes: (api, { database, now }) => {
    const list = database.prepare('SELECT tag FROM keytags WHERE user_id = ? ORDER BY rowid');
    const findOne = database.prepare('SELECT * FROM keytags WHERE keytag_id = ?');
    const findCard = database.prepare('SELECT * FROM keytags WHERE user_id = ? AND tag_key = ?');
    const write = database.prepare(
      `INSERT INTO keytags VALUES (?, ?, ?, ?)
       ON CONFLICT (keytag_id) DO UPDATE SET tag_key = excluded.tag_key, tag = excluded.tag`,
    );
    const remove = database.prepare('DELETE FROM keytags WHERE keytag_id = ? AND user_id = ?');
    const listOf = (userId: string) =>
      list.all(userId).map(({ tag }) => JSON.parse(String(tag)) as StoredKeytag);

    serve(api, 'getCurrentUserKeytags', (request) => answer(listOf(authenticate(request).userId)));

    serve(api, 'upsertCurrentUserKeytag', (request) => {
      const { userId } = authenticate(request);
      const { keytagId } = request.params as { keytagId: string };
      const body = readRecord(request.body);
      const code = {
        data: readText(body, 'data'),
        format: readChoice(body, 'format', Object.values(formats)),
      };
      if (code.data.length > LONGEST_DATA) throw badInput('data', 'is too long');
      // A card that is there already keeps its id.
      const card = findCard.get(userId, toTagKey(code));
      const known = card ?? findOne.get(keytagId);
      if (known && known.user_id !== userId)
        throw new Refusal(404, 'This tag is not there.', 'unknown_keytag');
      if (!known && listOf(userId).length >= MOST_TAGS) {
        throw new Refusal(409, 'You have as many tags as fit. Remove one first.', 'too_many_keytags');
      }
      const stored = known && (JSON.parse(String(known.tag)) as StoredKeytag);
      const tag: StoredKeytag = {
        ...code,
        keytagId: stored?.keytagId ?? keytagId,
        name: readText(body, 'name').trim().slice(0, LONGEST_NAME),
        createdAt: stored?.createdAt ?? new Date(now()).toISOString(),
      };
      write.run(tag.keytagId, userId, toTagKey(code), JSON.stringify(tag));
      return answer(tag);
    });

    serve(api, 'deleteCurrentUserKeytag', (request) => {
      const { keytagId } = request.params as { keytagId: string };
      remove.run(keytagId, authenticate(request).userId);
      return answer();
    });
  },
};
