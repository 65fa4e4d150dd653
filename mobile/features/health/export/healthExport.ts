import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import { createSlot } from '#/lib/stores/createSlot';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface HealthExport {
  /** Writes an activity to the phone's health platform. False when that refuses. */
  writeActivityToHealth?: (activity: FitnessActivityUpsertRequest, externalId: string) => Promise<boolean>;
}

/** Filled by whoever knows the health platform. */
export const healthExport = createSlot<HealthExport>({});

const KEY = 'cv-health-exported-activities';
const EXPORT_WINDOW_MS = 7 * 86_400_000;
const MOST_IDS = 300;

const writing = new Set<string>();
let reading: Promise<void> | undefined;
let exported: readonly string[] = [];

/**
 * Writes an activity to the health platform, once, however often it is handed over. Resolves to whether it is there, and
 * never rejects.
 */
export async function exportActivityToHealth(activity: FitnessActivityUpsertRequest): Promise<boolean> {
  const { writeActivityToHealth } = healthExport.get();
  const { externalId } = activity;
  if (!writeActivityToHealth || !isExportable(activity, Date.now()) || writing.has(externalId)) return false;
  writing.add(externalId);
  try {
    await (reading ??= readExported());
    if (exported.includes(externalId)) return true;
    if (!(await writeActivityToHealth(activity, externalId))) return false;
    // Nothing may be waited for in between, since another write can end at the same moment.
    exported = [...exported, externalId].slice(-MOST_IDS);
    await keyValueStore.set(KEY, JSON.stringify(exported)).catch(reportUnexpected); // the next one writes all of them
    return true;
  } catch {
    return false;
  } finally {
    writing.delete(externalId);
  }
}

export async function exportActivitiesToHealth(activities: readonly FitnessActivityUpsertRequest[]) {
  for (const activity of activities) await exportActivityToHealth(activity);
}

/** Only what the person recorded here, and not long ago. */
const isExportable = ({ source, externalId, endedAt }: FitnessActivityUpsertRequest, now: number) =>
  source === 'MANUAL' && externalId !== '' && now - Date.parse(endedAt) <= EXPORT_WINDOW_MS;

async function readExported() {
  try {
    const ids: unknown = JSON.parse((await keyValueStore.get(KEY)) ?? '[]');
    if (Array.isArray(ids)) exported = ids.filter((id) => typeof id === 'string');
  } catch {
    // What can't be read counts as nothing: the platform knows an activity that it gets again.
  }
}
