export type StatLayout = 'strip' | 'grid';

/** Cuts statistics into rows: full ones in a strip, balanced ones in a grid. */
export function toStatRows<Item>(items: readonly Item[], maxPerRow: number, layout: StatLayout): Item[][] {
  if (items.length === 0) return [];
  const perRow =
    layout === 'grid' ? Math.ceil(items.length / Math.ceil(items.length / maxPerRow)) : maxPerRow;
  const rows: Item[][] = [];
  for (let start = 0; start < items.length; start += perRow) rows.push(items.slice(start, start + perRow));
  return rows;
}
