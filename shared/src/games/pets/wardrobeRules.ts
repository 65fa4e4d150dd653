import type { RevuruWardrobe } from './catalogue.ts';
import { type RevuruLook, sanitize, wornIds } from './look.ts';
import type { PhotoReading, RevuruRecord } from './RevuruRecord.ts';

type Prices = RevuruWardrobe['prices'];

/** What somebody may wear besides what costs nothing. */
export const ownedIds = ({ owned, generated }: Pick<RevuruRecord, 'owned' | 'generated'>) =>
  new Set([...owned, ...generated]);

export const isLocked = (id: string, prices: Prices, owned: ReadonlySet<string>): boolean =>
  (prices.get(id) ?? 0) > 0 && !owned.has(id);

export interface LockedPiece {
  id: string;
  price: number;
}

export type SavePlan =
  | { kind: 'ready' }
  | { kind: 'unlock'; pieces: LockedPiece[]; price: number }
  | { kind: 'short'; pieces: LockedPiece[]; price: number; missing: number };

/** What it takes to keep a look: nothing, points, or more points than there are. */
export function planSave(look: RevuruLook, prices: Prices, record: RevuruRecord): SavePlan {
  const owned = ownedIds(record);
  const pieces = wornIds(look)
    .filter((id) => isLocked(id, prices, owned))
    .map((id) => ({ id, price: prices.get(id) ?? 0 }));
  const price = pieces.reduce((sum, piece) => sum + piece.price, 0);
  if (!pieces.length) return { kind: 'ready' };
  const missing = price - record.spendableXp;
  return missing > 0 ? { kind: 'short', pieces, price, missing } : { kind: 'unlock', pieces, price };
}

/** The look with what a photo has brought. All else stays as it was. */
export function lookFromPhoto(
  { body, pieces }: PhotoReading,
  look: RevuruLook,
  wardrobe: RevuruWardrobe,
): RevuruLook {
  const equip: Record<string, unknown> = { ...look.equip };
  for (const { id, color } of pieces) {
    const slot = wardrobe.items.get(id)?.slot;
    if (slot) equip[slot] = { id, colors: [color, null] };
  }
  return sanitize({ ...look, flavor: { id: 'classic', colors: [body, null] }, equip }, wardrobe);
}
