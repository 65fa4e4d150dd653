import type { DiaryDay } from '@corvanta/shared/src/food/nutrition/diary/DiaryDay';
import type { LocalSyncRecord } from '../syncTypes';

/** The records of a server's diary day, ready to be seeded into their tables. */
export function diaryDaySeedRecords(day: DiaryDay | null | undefined) {
  const entries = (day?.slots ?? []).flatMap((slot) => slot.entries ?? []);
  return {
    targets: day?.target ? toRecords([day.target], ({ nutritionTargetId }) => nutritionTargetId) : [],
    entries: toRecords(entries, ({ diaryEntryId }) => diaryEntryId),
  };
}

function toRecords<Payload extends { updatedAt?: string; createdAt?: string }>(
  payloads: readonly Payload[],
  idOf: (payload: Payload) => unknown,
): LocalSyncRecord[] {
  return payloads.flatMap((payload) => {
    const id = idOf(payload);
    if (typeof id !== 'string' || !id) return [];
    const updatedAt = payload.updatedAt ?? payload.createdAt ?? null;
    return { id, updatedAt, payloadJson: JSON.stringify(withoutNulls(payload)) };
  });
}

/** Without the properties that are null, at every depth; null items of a list keep their places. */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNulls);
  if (typeof value !== 'object' || value === null) return value;
  const kept = Object.entries(value).filter(([, item]) => item !== null && item !== undefined);
  return Object.fromEntries(kept.map(([key, item]) => [key, withoutNulls(item)]));
}
