/*
 * Runs one round of meal exchange between the diary and the health platform, in two independent
 * halves chosen by the permissions granted. The writing half reads its saved progress, sends or
 * deletes each changed entry, and saves progress again only after the whole loop. The reading half
 * keeps no progress here: it fetches a fixed window of days, turns the records into diary entries
 * and leaves the comparison to takeOverMeals.
 */
import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { readLocalDiaryChanges } from '#/db/nutrition/nutritionTables';
import { keyForUser } from '#/lib/stores/deviceItems';
import { healthPlatform } from '#/platform/health/health';
import type { HealthPermission } from '#/platform/health/healthPlatform';
import { isGranted } from '../access/healthPermissions';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { deleteNutritionFromHealth, writeNutritionToHealth } from '../export/nutritionRecords';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { OwnerChangedError, requireHealthOwner } from '../access/healthOwner';
import { takeOverMeals } from './takeOverMeals';
import { toHealthDiaryEntry } from './toHealthDiaryEntry';

const DAY_MS = 86_400_000;
const READ_DAYS = 7;
/** Another device's entry has its own time, which may lie a little before it arrived here. */
const OVERLAP_MS = 3_600_000;
const MOST_REFUSED = 500;

interface Progress {
  /** Everything that changed before was looked at. */
  since: number;
  /** Entries that the platform didn't take. */
  refused: string[];
}

/**
 * Hands the diary's changes to the health platform, and takes over the meals that other apps logged. A bad entry stops
 * nothing: it is tried again the next time.
 */
export async function syncNutritionHealth(creatorProfileId: string): Promise<void> {
  try {
    const granted = await healthPlatform.getGrantedPermissions();
    const may = (accessType: 'read' | 'write') =>
      isGranted(granted, { accessType, recordType: 'Nutrition' } as HealthPermission);
    if (may('write')) await writeChanges(creatorProfileId);
    if (may('read')) await readMeals(creatorProfileId);
  } catch (error) {
    // A change of owner must reach the caller, which ends the whole sync on it. Other errors are
    // reported and end here, so the days and workouts are still synced after them. An error while
    // writing also skips the reading for this round.
    if (error instanceof OwnerChangedError) throw error;
    reportHealthSyncFailure('nutrition-sync', error);
  }
}

const keyOf = (creatorProfileId: string) => keyForUser('cv-health-nutrition', creatorProfileId);

async function readProgress(creatorProfileId: string, now: number): Promise<Progress> {
  const { since, refused } = parseRecord(await keyValueStore.get(keyOf(creatorProfileId)));
  // With nothing stored, the first round looks back seven days and has no refused entries.
  return {
    since: typeof since === 'number' ? since : now - READ_DAYS * DAY_MS,
    refused: Array.isArray(refused) ? refused.filter((id) => typeof id === 'string') : [],
  };
}

async function writeChanges(creatorProfileId: string) {
  // Taken before the changes are read, so that an entry edited during the loop falls after the new
  // since and is found the next time.
  const now = Date.now();
  const { since, refused } = await readProgress(creatorProfileId, now);
  const stillRefused: string[] = [];
  for (const { diaryEntryId, entry } of await readLocalDiaryChanges(since - OVERLAP_MS, refused)) {
    if (entry?.macroSnapshot?.healthSource) continue; // it came from there
    // Asked before each entry, because the account can change during the awaits of the one before.
    requireHealthOwner(creatorProfileId);
    // A change without an entry is a deletion, and only its id is left to pass on.
    const isTaken = entry
      ? await writeNutritionToHealth(entry)
      : await deleteNutritionFromHealth(diaryEntryId);
    if (!isTaken) stillRefused.push(diaryEntryId);
  }
  // Only the last 500 ids are kept: of 620 refused, the first 120 drop out. An error thrown in the
  // loop leaves the old progress in place, so the same changes come up again.
  const progress: Progress = { since: now, refused: stillRefused.slice(-MOST_REFUSED) };
  await keyValueStore.set(keyOf(creatorProfileId), JSON.stringify(progress));
}

async function readMeals(creatorProfileId: string) {
  const now = Date.now();
  const since = new Date(now - READ_DAYS * DAY_MS).toISOString();
  const meals = await healthPlatform.readRecords('Nutrition', {
    startTime: since,
    endTime: new Date(now).toISOString(),
  });
  // Records that this app wrote are left out, or its own entries would come back as meals of
  // another app. Meals that give no entry vanish in the flatMap.
  const entries = meals
    .filter(({ metadata }) => metadata?.dataOrigin !== healthPlatform.ownOrigin)
    .flatMap((meal) => toHealthDiaryEntry(creatorProfileId, meal) ?? []);
  // Must be the same instant that the records were read from. takeOverMeals takes a known meal for
  // missing only if it was logged since then, so an earlier instant would make meals outside the
  // window look deleted.
  await takeOverMeals(creatorProfileId, entries, since);
}
