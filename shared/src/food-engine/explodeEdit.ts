import type { EditOp, RealizedItem } from './types.ts';

/** Splits a dish into its parts, each an item of its own with the amount that all of the dish held. */
export function explodeEdit({ key, qty, components }: RealizedItem): Extract<EditOp, { op: 'explode' }> {
  const count = qty.unit === 'piece' || qty.unit === 'serving' ? qty.amount : 1;
  return {
    op: 'explode',
    key,
    components: components.flatMap((part) =>
      part.food === undefined
        ? []
        : {
            key: part.key,
            food: part.food,
            origin: part.origin,
            qty: { amount: part.qty.amount * count, unit: part.qty.unit },
            qtyOrigin: part.qtyOrigin,
          },
    ),
  };
}
