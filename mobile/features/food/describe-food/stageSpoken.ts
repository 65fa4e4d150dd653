import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { itemToQueueSpec } from '@corvanta/shared/src/food/food-engine/itemToQueueSpec';
import type { DescribeReading, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import type { MealLine, MealLineSpec, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { mealQueue } from '../meal-tray/mealQueue';

type MealQueue = typeof mealQueue;

/** A described food, and the tray's line that was made for it. */
export interface StagedFood {
  itemKey: string;
  spec: MealLineSpec;
}

interface Followed {
  /** The tray's line that stands for the food now. */
  lineKey: string;
  /** The line of the description that tells of it. */
  lineId: string;
  family: string;
  /** The tray's line as it was, while the food can't be logged. */
  suspended?: MealLine;
}

/** By item key: the described foods that stand in the tray. */
export type FollowedFoods = Readonly<Record<string, Followed>>;

/** Puts described foods into the tray, each once. Those that can't be logged yet are left out. */
export function stageSpoken(
  items: readonly RealizedItem[],
  scope: string,
  loggedVia: LoggedViaEnum,
  ctx: TrayContext | undefined,
  queue: MealQueue = mealQueue,
): StagedFood[] {
  return items.flatMap((item) => {
    const spec = itemToQueueSpec(item, scope, loggedVia);
    if (!spec || queue.quantityFor(spec.lineKey) > 0) return [];
    queue.bump(spec, 1, ctx);
    return { itemKey: item.key, spec };
  });
}

/**
 * Brings the tray in step with a new reading: an amount that changed changes its line, and a food with an open question
 * waits outside the tray. Foods that are no longer described keep their lines.
 */
export function followStaged(
  followed: FollowedFoods,
  reading: DescribeReading,
  scope: string,
  engine: FoodEngine,
  queue: MealQueue = mealQueue,
): FollowedFoods {
  const { ctx } = queue.snapshot();
  const next: Record<string, Followed> = {};
  for (const { id: lineId, itemKeys } of reading.lines) {
    for (const itemKey of itemKeys) {
      const item = reading.items.find(({ key }) => key === itemKey);
      if (!item) continue;
      const family = reading.sources[itemKey]?.family ?? engine.ontology.family(item.food ?? '');
      const before = followed[itemKey];
      const isSame =
        before && (!before.suspended || ctx) && before.lineId === lineId && before.family === family;
      const now = followOne(item, isSame ? before : undefined, scope, queue);
      if (now) next[itemKey] = { ...now, lineId, family };
    }
  }
  return next;
}

function followOne(
  item: RealizedItem,
  before: Followed | undefined,
  scope: string,
  queue: MealQueue,
): Pick<Followed, 'lineKey' | 'suspended'> | undefined {
  const spec = itemToQueueSpec(item, scope, 'AI_DESCRIBE');
  if (!spec) {
    if (!before || before.suspended) return before;
    const line = queue.snapshot().items.find(({ lineKey }) => lineKey === before.lineKey);
    if (!line) return undefined;
    queue.bump(line, -line.quantity);
    return { lineKey: before.lineKey, suspended: line };
  }
  const { lineKey } = spec;
  if (before?.suspended) {
    const { quantity, loggedVia } = before.suspended;
    queue.bump({ ...spec, loggedVia }, quantity);
  } else if (before && before.lineKey !== lineKey) {
    queue.replace(before.lineKey, spec);
  }
  return queue.quantityFor(lineKey) > 0 ? { lineKey } : undefined;
}

/** Takes one of each staged food back out, also where an edit has changed its line since. */
export function undoStaged(
  staged: readonly StagedFood[],
  atStaging: FollowedFoods,
  now: FollowedFoods,
  queue: MealQueue = mealQueue,
): void {
  for (const { itemKey, spec } of staged) {
    const then = atStaging[itemKey];
    const current = now[itemKey];
    const isSame = then && current && then.lineId === current.lineId && then.family === current.family;
    const lineKey = isSame ? current.lineKey : spec.lineKey;
    const line = queue.snapshot().items.find((one) => one.lineKey === lineKey);
    if (line) queue.bump(line, -1);
  }
}
