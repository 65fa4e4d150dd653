import type { EditOp, ExplodedPart, RealizedItem } from './types.ts';

/** Splits an item into its parts, each an item of its own with all that the whole held of it. */
export function explodeEdit(item: RealizedItem): Extract<EditOp, { op: 'explode' }> {
  const { key, kind, qty, components } = item;
  const isDish = kind === 'dish';
  const count = isDish && (qty.unit === 'piece' || qty.unit === 'serving') ? qty.amount : 1;
  const parts = components.flatMap((part) => toPart(part, part.key, count));
  // Toast with butter is butter, and toast.
  const own = isDish ? [] : toPart(item, `${key}.own1`, 1);
  return { op: 'explode', key, components: [...own, ...parts] };
}

const toPart = (
  { food, origin, qty, qtyOrigin, size }: RealizedItem,
  key: string,
  count: number,
): ExplodedPart[] =>
  food === undefined
    ? []
    : [
        {
          key,
          food,
          origin,
          qty: { amount: qty.amount * count, unit: qty.unit },
          qtyOrigin,
          ...(size && { size }),
        },
      ];
