import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { database } from '../database';
import { where } from '../record/clauses';
import { parseJsonSafely, prepareBatchUpdate } from '../rowFunctions';
import { surroundings } from '../surroundings';

/** Gives entries logged by photo the value that the server knows; returns how many. */
export const repairLegacyPhotoDiaryEntries = () =>
  database.write(async () => {
    const rows = await database
      .get('diary_entries')
      .query(where('deleted_at', '=', 0), where('payload', 'like', '%PHOTO_SCAN%'))
      .fetch();
    const now = surroundings.now();
    const repairs = rows.flatMap((row) => {
      const entry = parseJsonSafely<Omit<DiaryEntry, 'loggedVia'> & { loggedVia?: string }>(row.payload);
      if (entry?.loggedVia !== 'PHOTO_SCAN' || row.localSyncStatus === 'pending_delete') return [];
      return prepareBatchUpdate(row, (change) => {
        change.payload = JSON.stringify({ ...entry, loggedVia: 'AI_PHOTO' });
        change.localSyncStatus = 'pending_update';
        change.updatedAt = now;
      });
    });
    await database.batch(repairs);
    return repairs.length;
  });
