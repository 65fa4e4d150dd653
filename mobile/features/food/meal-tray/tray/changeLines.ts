import type { MealLine, MealLineSpec, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import type { MealTray } from './MealTray';

type NewId = () => string;

interface Bump {
  spec: MealLineSpec;
  by: number;
  /** Moves the whole tray to this meal. */
  ctx?: TrayContext | undefined;
}

/** Adds units of something to its line, or takes some away. A line without units leaves the tray. */
export function withBump(
  tray: MealTray,
  { spec, by, ctx = tray.ctx ?? undefined }: Bump,
  newId: NewId,
): MealTray {
  const isKnown = tray.items.some(({ lineKey }) => lineKey === spec.lineKey);
  const items = isKnown ? tray.items : [...tray.items, { ...spec, id: newId(), quantity: 0 }];
  return {
    ...tray,
    ctx: ctx ?? null,
    items: items
      .map((line) => (line.lineKey === spec.lineKey ? withQuantity(line, line.quantity + by) : line))
      .filter(({ quantity }) => quantity > 0),
  };
}

/** Puts something else in a line's place, with as many units. It joins a line that it already has. */
export function withReplacement(tray: MealTray, lineKey: string, spec: MealLineSpec): MealTray {
  const replaced = tray.items.find((line) => line.lineKey === lineKey);
  if (!replaced) return tray;
  const twin = tray.items.find((line) => line.lineKey === spec.lineKey && line !== replaced);
  const next = withQuantity(
    { ...spec, id: replaced.id, quantity: 0 },
    replaced.quantity + (twin?.quantity ?? 0),
  );
  return {
    ...tray,
    items: tray.items.filter((line) => line !== twin).map((line) => (line === replaced ? next : line)),
  };
}

/**
 * Takes out what has been written into the diary. Units that were added meanwhile stay under a new id, or the next
 * commit would overwrite the entry.
 */
export function withoutWritten(tray: MealTray, written: readonly MealLine[], newId: NewId): MealTray {
  const items = tray.items.flatMap((line) => {
    const entry = written.find(({ id }) => id === line.id);
    if (!entry) return [line];
    const left = withQuantity({ ...line, id: newId() }, line.quantity - entry.quantity);
    return left.quantity > 0 ? [left] : [];
  });
  return { ...tray, items, ctx: items.length > 0 ? tray.ctx : null };
}

/** Three decimals, since a third of a cup three times is a cup. */
const withQuantity = (line: MealLine, quantity: number): MealLine => ({
  ...line,
  quantity: roundTo(quantity, 3),
});
