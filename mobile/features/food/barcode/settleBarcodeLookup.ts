import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';

export interface FoundFood {
  food: FoodSnapshot;
  /** "off" is the public product database. */
  source: 'catalog' | 'off';
}

/** How long our own catalogue may still answer once the public database has. */
export const CATALOG_WAIT_MS = 5000;

type Pending = Promise<FoodSnapshot | null | undefined>;

/** Chooses between two answers on their way: our catalogue's, unless it has none or is late. Never rejects. */
export async function settleBarcodeLookup(
  catalog: Pending,
  off: Pending,
  waitMs = CATALOG_WAIT_MS,
): Promise<FoundFood | null> {
  const ours = catalog.catch(() => null);
  const theirs = off.catch(() => null);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const graceIsOver = new Promise<null>((done) => {
    void theirs.then((product) => {
      if (product) timer = setTimeout(() => done(null), waitMs);
    });
  });
  const food = await Promise.race([ours, graceIsOver]);
  clearTimeout(timer);
  if (food) return { food, source: 'catalog' };
  const product = await theirs;
  return product ? { food: product, source: 'off' } : null;
}
