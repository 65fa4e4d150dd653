import { database } from '../database';

/** The addresses of the pictures that lists show, those of the most common exercises first. */
export async function listExercisePictures(limit: number): Promise<string[]> {
  const rows = await database.fetchRaw<{ address: string }>(
    `SELECT payload ->> '$.exerciseMedia[0].exerciseImages[0].fileUrl' AS address FROM exercises
     WHERE address IS NOT NULL ORDER BY popularity_rating DESC LIMIT ?`,
    [limit],
  );
  return rows.map(({ address }) => address);
}
