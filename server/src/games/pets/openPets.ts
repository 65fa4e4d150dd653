import { earnedXp } from '@corvanta/shared/src/games/experience/earnedXp';
import { decodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { wornIds } from '@corvanta/shared/src/games/pets/look';
import type { RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { programTimeOffDateKey } from '@corvanta/shared/src/training/programs/programTimeOff';
import { requireAccount } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { readWardrobe } from './wardrobe.ts';

export const petsSchema = `
  CREATE TABLE IF NOT EXISTS revurus (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    code TEXT,
    image_url TEXT,
    generated TEXT NOT NULL DEFAULT '[]'
  ) STRICT;
  CREATE TABLE IF NOT EXISTS revuru_pieces (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    piece_id TEXT NOT NULL,
    price INTEGER NOT NULL,
    PRIMARY KEY (user_id, piece_id)
  ) STRICT;`;

/** People's pets: how they look, and what was paid for that. */
export const openPets = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const find = database.prepare('SELECT * FROM revurus WHERE user_id = ?');
  const findPieces = database.prepare('SELECT piece_id, price FROM revuru_pieces WHERE user_id = ?');
  const pay = database.prepare('INSERT INTO revuru_pieces VALUES (?, ?, ?)');
  const keepLook = database.prepare(
    `INSERT INTO revurus (user_id, code, image_url) VALUES (?, ?, ?)
     ON CONFLICT DO UPDATE SET code = excluded.code, image_url = excluded.image_url`,
  );
  const keepGenerated = database.prepare(
    `INSERT INTO revurus (user_id, generated) VALUES (?, ?)
     ON CONFLICT DO UPDATE SET generated = excluded.generated`,
  );
  // What people hide from others is theirs all the same.
  const findLifts = database.prepare(
    'SELECT ended_at, volume FROM workout_results WHERE user_id = ? ORDER BY ended_at',
  );
  const findSteps = database.prepare(
    `SELECT CAST(payload ->> 'steps' AS REAL) AS steps FROM sync_rows
     WHERE table_name = 'daily_activities' AND NOT is_deleted AND user_id = ?`,
  );

  const countEarned = (userId: string) => {
    const timeZone = requireAccount(context, userId).settings.timeZone ?? null;
    return earnedXp(
      findSteps.all(userId).map(({ steps }) => Number(steps ?? 0)),
      findLifts.all(userId).map((row) => ({
        day: programTimeOffDateKey({ timeZone }, new Date(String(row.ended_at))),
        volumeKg: Number(row.volume),
      })),
    );
  };

  return {
    read(userId: string): RevuruRecord {
      const row = find.get(userId);
      const pieces = findPieces.all(userId);
      const earned = countEarned(userId);
      const spent = pieces.reduce((sum, { price }) => sum + Number(price), 0);
      return {
        code: row?.code ? String(row.code) : null,
        imageUrl: row?.image_url ? String(row.image_url) : null,
        owned: pieces.map((piece) => String(piece.piece_id)),
        generated: JSON.parse(String(row?.generated ?? '[]')) as string[],
        earnedXp: earned,
        spentXp: spent,
        spendableXp: Math.max(0, earned - spent),
      };
    },

    /** The picture that others see of somebody's pet. */
    pictureOf(userId: string): string | null {
      const url = find.get(userId)?.image_url;
      return url ? String(url) : null;
    },

    unlock: (userId: string, pieceId: string, price: number) => void pay.run(userId, pieceId, price),
    save: (userId: string, code: string, imageUrl: string) => void keepLook.run(userId, code, imageUrl),

    /** Pieces of the latest photo. Of earlier ones only those stay that the saved pet wears. */
    grant(userId: string, pieceIds: readonly string[]) {
      const { code, generated } = this.read(userId);
      const saved = code ? decodeLook(code, readWardrobe()) : null;
      const worn = new Set(saved ? wornIds(saved) : []);
      const kept = generated.filter((id) => worn.has(id));
      keepGenerated.run(userId, JSON.stringify([...new Set([...kept, ...pieceIds])]));
    },
  };
});
