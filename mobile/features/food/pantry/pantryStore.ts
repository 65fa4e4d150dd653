import { applyPantryScan } from '@corvanta/shared/src/api/client/applyPantryScan.generated';
import { getPantry } from '@corvanta/shared/src/api/client/getPantry.generated';
import { scanPantryPhoto } from '@corvanta/shared/src/api/client/scanPantryPhoto.generated';
import { updatePantryItems } from '@corvanta/shared/src/api/client/updatePantryItems.generated';
import type { Pantry, PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import type { PantryRefill, PantryScan } from '@corvanta/shared/src/food/meals/PantryScan';

const SCAN_TIMEOUT_MS = 120_000;

interface PantryPhoto {
  imageBase64: string;
  imageMimeType: string;
  userHint: string | null;
}

export const fetchPantry = async (): Promise<Pantry> => (await getPantry('me')).data ?? { items: [] };

/** Replaces all items. Save only what was read before, or the rest is gone. */
export const savePantryItems = async (items: readonly PantryItem[]): Promise<Pantry> =>
  (await updatePantryItems('me', items)).data ?? { items: [...items] };

export const analyzePantryPhoto = async (photo: PantryPhoto): Promise<PantryScan | null> =>
  (await scanPantryPhoto('me', photo, { timeoutMs: SCAN_TIMEOUT_MS })).data ?? null;

export const applyPantryScanItems = async (items: readonly PantryItem[]): Promise<PantryRefill | null> =>
  (await applyPantryScan('me', { items })).data ?? null;
