import { toRecord, parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { keyForUser } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { DatedMetrics } from './readDailyMetrics';

/** By local day. Water is missing: people log it here as well, so that no reading lowers it. */
export type CountedDays = Readonly<Record<string, Omit<DatedMetrics, 'date' | 'waterMl'>>>;

const keyOf = (creatorProfileId: string) => keyForUser('cv-health-counted-days', creatorProfileId);

/** What this device's platform has counted by the last sync. Larger figures than these came from another device. */
export const readCountedDays = async (creatorProfileId: string): Promise<CountedDays> =>
  Object.fromEntries(
    Object.entries(parseRecord(await keyValueStore.get(keyOf(creatorProfileId)))).map(([day, counted]) => [
      day,
      toRecord(counted),
    ]),
  );

/** Adds what was read now, and forgets what lies before a day. */
export async function keepCountedDays(
  creatorProfileId: string,
  before: CountedDays,
  rows: readonly DatedMetrics[],
  since: string,
) {
  const days: Record<string, object> = { ...before };
  for (const { date, waterMl: _water, ...counted } of rows) days[date] = { ...days[date], ...counted };
  const recent = Object.entries(days).filter(([day]) => day >= since);
  await keyValueStore.set(keyOf(creatorProfileId), JSON.stringify(Object.fromEntries(recent)));
}
