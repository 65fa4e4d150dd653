/*
 * Reads a plan of unknown shape field by field into a complete document, replacing unusable values
 * with defaults. The library is read first, because parseDays drops recipe and food items whose
 * snapshot it doesn't find there. The parsed days then go to retainReferenced together with the
 * library. The stored schema version is kept when it can be read, and is not raised to the current
 * one.
 */
import { isRecord } from '../../utils/isRecord.ts';
import { isYmd } from '../../utils/localDay.ts';
import { normalizeMealPlanCostTier } from './costTiers.ts';
import { MAX_PLAN_DAYS, MEAL_PLAN_SCHEMA_VERSION } from './limits.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';
import { oneOf, readFinite, readLabels, readLine, readRecords } from './parts/planValues.ts';
import { parseLibrary, retainReferenced } from './parts/parseLibrary.ts';
import { parseDays } from './parts/parseDays.ts';
import { parsePreferences } from './parts/parsePreferences.ts';
import { parseTargets } from './parts/parseTargets.ts';

/** Written by a newer version of the app: saving it would lose what this version doesn't know. */
export const isFutureSchema = (value: unknown): boolean =>
  isRecord(value) && (readFinite(value.schemaVersion) ?? 0) > MEAL_PLAN_SCHEMA_VERSION;

/**
 * Makes a whole plan of whatever was stored or received. What can't be used goes, what is missing is filled in, and
 * what has no id gets one: read each stored plan once.
 */
export function parseMealPlan(value: unknown, now = new Date()): MealPlanDocument {
  // Anything that isn't a record is read as an empty plan: named "My week", private, not active,
  // without a repeat or a start date.
  const stored = isRecord(value) ? value : {};
  // One moment serves for every missing time, so a plan without dates has the same createdAt and
  // updatedAt.
  const capturedAt = now.toISOString();
  const library = parseLibrary(stored.library, capturedAt);
  // The limit cuts days off the end before they are parsed, so nothing in them claims an id.
  const days = parseDays(readRecords(stored.days).slice(0, MAX_PLAN_DAYS), library, capturedAt);
  const origin = isRecord(stored.origin) ? stored.origin : {};
  const cover = isRecord(stored.coverImage) ? stored.coverImage : {};
  // The cover needs both its id and its address. With one of them missing, coverImage becomes
  // null.
  const mediaAssetId = readLine(cover.mediaAssetId);
  const fileUrl = readLine(cover.fileUrl, 2000);
  return {
    mealPlanId: readLine(stored.mealPlanId, 64) ?? '',
    schemaVersion: readFinite(stored.schemaVersion) ?? MEAL_PLAN_SCHEMA_VERSION,
    name: readLine(stored.name) ?? 'My week',
    notes: readLine(stored.notes, 2000),
    startDate: isYmd(stored.startDate) ? stored.startDate : null,
    repeat: oneOf(['NONE', 'LOOP'], stored.repeat, 'NONE'),
    isActive: stored.isActive === true,
    visibility: oneOf(['PRIVATE', 'UNLISTED', 'PUBLIC'], stored.visibility, 'PRIVATE'),
    dietTags: readLabels(stored.dietTags),
    days,
    library: retainReferenced(days, library),
    targets: parseTargets(stored.targets),
    preferences: parsePreferences(stored.preferences),
    origin: {
      createdBy: oneOf(['USER', 'CLAUDE', 'COACH', 'IMPORT'], origin.createdBy, 'USER'),
      source: readLine(origin.source),
      duplicatedFromMealPlanId: readLine(origin.duplicatedFromMealPlanId, 64),
    },
    createdAt: readLine(stored.createdAt, 40) ?? capturedAt,
    updatedAt: readLine(stored.updatedAt, 40) ?? capturedAt,
    coverMediaAssetId: readLine(stored.coverMediaAssetId, 64),
    coverImage: mediaAssetId && fileUrl ? { mediaAssetId, fileUrl } : null,
    costTier: normalizeMealPlanCostTier(stored.costTier),
  };
}
