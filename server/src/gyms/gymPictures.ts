import { randomUUID } from 'node:crypto';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { ServerContext, ServerModule } from '../context.ts';
import { sendBytes } from '../uploads/sendBytes.ts';
import { Refusal } from '../api/refusal.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

const PLACE = 'gym-pictures';

/** Pictures that gyms have sent as texts: logos, and photos of members. */
export const openGymPictures = oncePerServer(({ database }: ServerContext) => {
  const insert = database.prepare('INSERT INTO gym_pictures VALUES (?, ?, ?, ?)');
  const remove = database.prepare('DELETE FROM gym_pictures WHERE picture_id = ? AND org_id = ?');
  return {
    /** Keeps a PNG or a JPEG, and hands out a short address that nobody can guess. Null for anything else. */
    keep(orgId: string, dataAddress: string, mostBytes: number): string | null {
      const [, text = ''] = /^data:image\/(?:png|jpeg);base64,([a-z\d+/]+=*)$/i.exec(dataAddress) ?? [];
      const bytes = Buffer.from(text, 'base64');
      const format = formatOf(bytes);
      if (!format || bytes.byteLength > mostBytes) return null;
      const pictureId = randomUUID();
      insert.run(pictureId, orgId, format, bytes);
      return `${CONTENT_HOST}${PLACE}/${pictureId}`;
    },
    remove: (orgId: string, address: string) =>
      void remove.run(address.slice(address.lastIndexOf('/') + 1), orgId),
  };
});

/** What the bytes are, whatever the address says. */
function formatOf(bytes: Buffer): string | null {
  const begin = bytes.subarray(0, 4).toString('hex');
  if (begin === '89504e47') return 'image/png';
  return begin.startsWith('ffd8ff') ? 'image/jpeg' : null;
}

export const gymPictures: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS gym_pictures (
      picture_id TEXT PRIMARY KEY,
      org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
      format TEXT NOT NULL,
      bytes BLOB NOT NULL
    ) STRICT;
    CREATE INDEX IF NOT EXISTS gym_pictures_by_org ON gym_pictures (org_id);`,

  routes: (api, { database }) => {
    const findOne = database.prepare('SELECT * FROM gym_pictures WHERE picture_id = ?');
    api.get(`/content/media/${PLACE}/:pictureId`, (request, reply) => {
      const row = findOne.get((request.params as { pictureId: string }).pictureId);
      if (!row) throw new Refusal(404, 'This picture is not there.', 'unknown_picture');
      void reply
        .header('Content-Type', String(row.format))
        .header('X-Content-Type-Options', 'nosniff')
        .header('Cache-Control', 'private, max-age=604800, immutable');
      return sendBytes(request, reply, row.bytes as Uint8Array);
    });
  },
};
