interface LoggedFood {
  name: string;
  quantity: number;
}

/** A receipt that comes later than this is that of something else. */
const PATIENCE_MS = 4000;

let celebratedAt = 0;

/** Celebrates that a meal was told, over its receipt. How much it was doesn't matter. */
export function celebrateMealLogged(foods: readonly LoggedFood[]) {
  if (foods.length > 0) celebratedAt = Date.now();
}

/** Whether the receipt that shows now is that of a meal to celebrate. True once for each. */
export function takeMealCelebration(): boolean {
  const isDue = Date.now() - celebratedAt < PATIENCE_MS;
  celebratedAt = 0;
  return isDue;
}
