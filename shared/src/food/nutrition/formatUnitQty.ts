import { numberText } from '../../units/numberText.ts';

/** A quantity as people read and type it: "2", "1.5", "0.33". */
export const formatUnitQty = (quantity: number) =>
  numberText(quantity, { minimumFractionDigits: 0, maximumFractionDigits: 2, useGrouping: false });
