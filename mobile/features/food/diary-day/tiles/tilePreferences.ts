import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createUuidV4 } from '#/lib/ids/recordIds';

/** Kept on the server in this spelling. */
export const TILE_KEYS = ['kcal', 'protein', 'carb', 'fat', 'fiber', 'sugar', 'satfat', 'sodium'] as const;
export type TileKey = (typeof TILE_KEYS)[number];

/** Which nutrients the diary shows, in which order. */
export interface TilePreferences {
  version: number;
  visible: TileKey[];
  order: TileKey[];
  fiberTargetG: number;
}

export const FIBER_GOAL = { min: 5, max: 100 };

const VERSION = 2;
const DEFAULT_VISIBLE: TileKey[] = ['kcal', 'protein', 'carb', 'fat', 'fiber'];
const DEFAULT_FIBER_G = 30;

/** What is stored, as far as it makes sense. */
export function normalizePrefs(stored: unknown): TilePreferences {
  const { version, visible, order, fiberTargetG } = isRecord(stored) ? stored : {};
  const rest = { version: VERSION, order: toOrder(order), fiberTargetG: toFiberGoal(fiberTargetG) };
  if (version === VERSION) return { ...rest, visible: toVisible(visible) };
  // Fiber came with the second version.
  if (version === 1) return { ...rest, visible: [...new Set([...toVisible(visible), 'fiber' as const])] };
  return { version: VERSION, visible: DEFAULT_VISIBLE, order: toOrder(null), fiberTargetG: DEFAULT_FIBER_G };
}

const toKeys = (list: readonly unknown[]) => TILE_KEYS.filter((key) => list.includes(key));
const toVisible = (list: unknown) => (Array.isArray(list) ? toKeys(list) : DEFAULT_VISIBLE);

/** Every nutrient has a place, also one that a later version added. */
function toOrder(list: unknown): TileKey[] {
  const known = Array.isArray(list) ? list.filter((key) => TILE_KEYS.includes(key)) : [];
  return [...new Set([...(known as TileKey[]), ...TILE_KEYS])];
}

const toFiberGoal = (grams: unknown) =>
  typeof grams === 'number' && Number.isFinite(grams)
    ? clamp(Math.round(grams), FIBER_GOAL.min, FIBER_GOAL.max)
    : DEFAULT_FIBER_G;

/**
 * What the server is sent. Without a profile it makes one, so call this only when it is certain that the person has
 * none: the new one would take the place of their allergies.
 */
export function buildProfilePrefsPayload(
  profile: DietaryProfile | null,
  macroDisplay: TilePreferences,
  newId = createUuidV4,
): DietaryProfile {
  if (profile?.dietaryProfileId) {
    return { dietaryProfileId: profile.dietaryProfileId, isActive: true, macroDisplay };
  }
  return {
    dietaryProfileId: newId(),
    diets: [],
    avoidAllergens: [],
    avoidFoods: [],
    strictness: 'WARN',
    isActive: true,
    macroDisplay,
  };
}
