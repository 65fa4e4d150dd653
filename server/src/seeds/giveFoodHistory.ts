import type { SyncRows } from '../sync/syncRows.ts';
import type { foodHistory } from './foodHistory.ts';

/** What somebody has eaten and weighed, and what they aim for. */
export function giveFoodHistory(rows: SyncRows, userId: string, eaten: ReturnType<typeof foodHistory>) {
  const { entries, weighIns, target } = eaten;
  for (const entry of entries) {
    rows.put(userId, 'diary_entries', entry.diaryEntryId, JSON.stringify(entry));
  }
  for (const weighIn of weighIns) rows.put(userId, 'weight_log', weighIn.id, JSON.stringify(weighIn));
  rows.put(userId, 'nutrition_targets', target.nutritionTargetId, JSON.stringify(target));
}
