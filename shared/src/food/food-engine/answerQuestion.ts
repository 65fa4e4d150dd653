import type { EditOp, ItemQuestion, ItemSize, RealizedItem } from './types.ts';

/**
 * The edit that a choice makes. A part of a dish takes several foods. Null when the question is about a part that is gone.
 */
export function answerQuestion(
  { kind, slot = '', unit }: ItemQuestion,
  [value = '', ...others]: readonly string[],
  { key, components }: RealizedItem,
): EditOp | null {
  switch (kind) {
    case 'size':
      return { op: 'size', key, size: value as ItemSize };
    case 'count':
      return { op: 'quantity', key, qty: { amount: Number(value), unit: unit ?? 'piece' } };
    case 'quantity': {
      const part = components.find((component) => component.slot === slot);
      return (
        (part && { op: 'quantity', key: part.key, qty: { amount: Number(value), unit: part.qty.unit } }) ??
        null
      );
    }
    case 'food':
      return slot
        ? { op: 'slot', key, slot, foods: [value, ...others].map((food) => ({ food })) }
        : { op: 'food', key, food: value };
  }
}
